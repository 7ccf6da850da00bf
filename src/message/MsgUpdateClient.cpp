#include "message/Families.h"
#include "message/ids/UpdateClient.h"
#include "message/MessageIds.h"
#include "message/Replies.h"
#include "message/ServerTexts.h"

// A newer build of the client is out.
struct NewBuild
{
	int mode; // 1: it can be loaded at the address
	std::string text;
	std::string address;
};

static NewBuild readBuild(ByteReader &in) { return {in.i(), in.s(), in.s()}; }

static void announce(const NewBuild &build)
{
	std::string address = build.mode == 1 ? webAddress(build.address) : "";
	front().ask({build.text, build.mode == 1 ? "马上下载" : "耐心等待", [address] {
					 if (!address.empty())
						 front().openDownload(address);
				 }});
}

void updateClientReplies(Replies &on)
{
	on.family(REC_UPDATE_CLIENT);
	on(S_UPDATE_CLIENT, readBuild, announce);
}
