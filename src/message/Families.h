#pragma once

class Replies;

// The reply families of the game server. Each function lists what the client does with the replies of one; it stands
// in the file with the family's name, beside the structs that its replies bring.
void loginReplies(Replies &on);		   // MsgLogin
void uiReplies(Replies &on);		   // UIMessage
void fightReplies(Replies &on);		   // MsgFight
void moneyReplies(Replies &on);		   // MsgMoney
void playerReplies(Replies &on);	   // MsgPlayer
void equipReplies(Replies &on);		   // MsgEquip
void jewelReplies(Replies &on);		   // MsgEquip
void giftReplies(Replies &on);		   // MsgGift
void favorReplies(Replies &on);		   // MsgSmile
void exploreReplies(Replies &on);	   // MsgExplore
void familyReplies(Replies &on);	   // MsgFamily
void friendReplies(Replies &on);	   // MsgFriend
void mailReplies(Replies &on);		   // MsgMail
void actDunReplies(Replies &on);	   // MsgActDun
void helpReplies(Replies &on);		   // MsgHelp
void activityReplies(Replies &on);	   // MsgActivity
void chargeReplies(Replies &on);	   // MsgChongZhi
void shopReplies(Replies &on);		   // MsgShop
void mysteryShopReplies(Replies &on);  // MsgMysteryShop
void gachaReplies(Replies &on);		   // MsgGacha
void prayerReplies(Replies &on);	   // MsgQiFu
void arenaReplies(Replies &on);		   // MsgMatch
void snatchReplies(Replies &on);	   // MsgGrab
void decisiveReplies(Replies &on);	   // MsgDecisive
void towerReplies(Replies &on);		   // MsgTower
void worldBossReplies(Replies &on);	   // MsgWorldBoss
void beachReplies(Replies &on);		   // MsgBeach
void rankReplies(Replies &on);		   // MsgRank
void updateClientReplies(Replies &on); // MsgUpdateClient
