namespace VIDA;

public partial class ReqGuildRaidMailRead
{
    [Wire]
    public partial class Response
    {
        public JSON_GuildRaidMail mails;
        public JSON_GuildRaidMailListItem[] processed;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_Artifact[] artifacts;
        public JSON_ConceptCard[] cards;
        public int[] gift_mailids;
    }
}
