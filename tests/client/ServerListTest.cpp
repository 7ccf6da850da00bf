#include "cover/ServerList.h"

#include <gtest/gtest.h>

static std::string describe(const std::string &text)
{
	std::string news = "old", all;
	auto servers = parseServerList(text, news);
	if (!servers)
		return "no list";
	for (const ServerRecord &server : *servers)
		all += server.id + "|" + server.servername + "|" + server.serverstate + "|" + server.socket_ip + ":" +
			   server.socket_port + (server.iddc ? "" : ">" + server.ip) + "|" + std::to_string(server.xin_re) + "\n";
	return all + news;
}

TEST(ServerListText, IsReadLineByLineWhateverItSays)
{
	static const struct
	{
		const char *text, *read;
	} cases[] = {
		{"", "old"},
		// the first is new, the others are hot; empty lines don't count
		{"\n1a@灯市=开放,123456789host:2000\n\n2a@栈桥=开放,123456789relay:80#far:28\nnews=今晚有雨=真的",
		 "1a|灯市|开放|host:2000|1\n2a|栈桥|开放|relay:80>far:28|2\n今晚有雨=真的"},
		{"01@采珠湾=维护\n02@雪关=离线", "01|采珠湾 [c 0xffffff]维护|维护|:|3\n02|雪关 [c 0xa3a3a3]离线|离线|:|3\nold"},
		// only the last line can be the news, and it always is
		{"01@a=ok\n02@good news=ok", "01|a|ok|:|1\nok"},
		{"news=early\n01@a=ok", "no list"},
		{"01@a=ok\nbroken", "no list"},
		// broken lines give empty pieces
		{"01@nameless", "01|nameless||:|1\nold"},
		{"01@a=ok,short", "01|a|ok|:|1\nold"},
		{"01@a=ok,123456789host:8", "01|a|ok|host:|1\nold"}, // a port of one digit is dropped
		{"01@a=ok,123456789#far:28", "01|a|ok|:>far:28|1\nold"},
		{"01@a#b,123456789host:2000", "01|a#b||host:2000|1\nold"},
		{"01@a,b=c", "01|a||:|1\nold"},
		{"@@", "|@||:|1\nold"},
	};
	for (auto &[text, read] : cases)
		EXPECT_EQ(describe(text), read) << text;
}
