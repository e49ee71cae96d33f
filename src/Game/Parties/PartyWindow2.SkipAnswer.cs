using System.Collections;

namespace VIDA;

// The request that skips a quest, and what its answer brings.
public partial class PartyWindow2
{
    private void StartRaid()
    {
        Player.ClearItemFlags(ItemData.ItemFlags.NewItem | ItemData.ItemFlags.NewSkin);
        var quest = mCurrentQuest!;
        Network.RequestAPI(quest.type switch
        {
            QuestTypes.AdvanceBoss => new ReqAdvanceBossBtlSkip(quest.ChapterID, quest.iname, quest.difficulty, mNumRaids, RecvRaidResult),
            QuestTypes.GenesisBoss => new ReqGenesisBossBtlSkip(quest.ChapterID, quest.iname, quest.difficulty, mNumRaids, RecvRaidResult),
            _ => new ReqBtlComRaid(quest.iname, mNumRaids, RecvRaidResult, 0),
        });
    }

    private void RecvRaidResult(WWWResult www)
    {
        var quest = mCurrentQuest!;
        var result = new RaidResult(mCurrentPartyType.ToPlayerPartyType()) { quest = quest, uexp = mNumRaids * quest.uexp, gold = mNumRaids * quest.gold };
        result.Begin([.. CurrentParty!.Units, .. (quest.units.GetList() ?? []).Select(static iname => Player.FindUnitDataByUnitID(iname))]);
        if (Answer.Take<JSON_ReqBtlComRaidResponse>(www, Apply, refused: _ => EndSkipping()) is not { } body) return;

        // Tries count only now: a refused skip must not use any up.
        for (int i = 0; i < mNumRaids; i++) Player.IncrementQuestChallangeNumDaily(quest.iname);
        foreach (var run in body.btlinfos ?? []) result.AddRun(run.drops);
        foreach (var run in body.boss_rewards ?? [])
        {
            result.AddRun(run.rewards?.Where(static reward => reward.IsFind).Select(static reward => reward.AsDrop()));
            result.gold += (run.rewards ?? []).Sum(static reward => reward.itype == (int)RaidRewardType.Gold ? reward.num : 0);
        }
        result.campaignIds = body.btlinfos?.LastOrDefault()?.campaigns;
        result.runes_detail = RaidResult.TakeRunes(body.runes_detail, body.rune_storage_used);
        FlowNode_ConceptCardGetUnit.AddWon(body.cards);
        Player.OnQuestWin(quest.iname, null, [.. result.members], mNumRaids);
        result.Publish();
        StartTask(body.point_quest is { this_time: > 0 } points ? ShowPointQuestSkipResultAsync(points) : ShowRaidResultAsync());
    }

    private static void Apply(JSON_ReqBtlComRaidResponse body)
    {
        Hub.TakeSpoils(body.player, body.items, body.units, body.story_ex_challenge, body.hot_deals);
        GuildRaidManager.TellEarned(body.guildraid_bp_charge);
        Hub.TakeMissions(body.trophyprogs, body.bingoprogs, body.guild_trophies);
        if (body.artifacts is { Length: > 0 }) Hub.Deserialize(body.artifacts, true);
        JukeBoxWindow.UnlockMusic(body.bgms);
    }

    private IEnumerator ShowPointQuestSkipResultAsync(Json_PointQuestResult points)
    {
        if (AssetManager.Load<GameObject>(PointQuestResultWindow.Path) is { } template && UIUtility.Instantiate<PointQuestResultWindow>(template) is { } judges)
        {
            FlowNode_NotifyStatus.NotifyDisable(); // until the window has gone
            judges.SkipSetUp(CurrentParty!.Units.FirstOrDefault(), points, mNumRaids);
            while (judges) yield return null;
        }
        yield return ShowRaidResultAsync();
    }

    private IEnumerator ShowRaidResultAsync()
    {
        yield return RaidResultWindow.Show(Player.AutoRepeatQuestProgress is { IsExistRecord: true } ? RaidResultWindow.ResultButtonType.CloseAndQuestlist : RaidResultWindow.ResultButtonType.OkOnly);
        Refresh(true);
        Refresh_ResetChallengeCount();
        GameParameter.UpdateAll(GameObject);
        EndSkipping();
    }

    public class JSON_ReqBtlComRaidResponse
    {
        public Json_PlayerData player;
        public Json_Item[] items;
        public Json_Unit[] units;
        public Json_BtlRewardConceptCard[] cards;
        public Json_BtlInfo[] btlinfos;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public int guildraid_bp_charge;
        public string[] bgms;
        public int rune_storage_used;
        public JSON_StoryExChallengeCount story_ex_challenge;
        public Json_RuneData[] runes_detail;
        public JSON_TrophyProgress[] guild_trophies;
        public Json_HotDealInfo[] hot_deals;
        public Json_Artifact[] artifacts;
        public BossReward[] boss_rewards;
        public Json_PointQuestResult point_quest;

        public class BossReward
        {
            public Reward[] rewards;
        }

        public class Reward
        {
            public int itype;
            public string iname;
            public int num;

            /// <summary>Only items and cards are listed one by one.</summary>
            public bool IsFind => (RaidRewardType)itype is RaidRewardType.Item or RaidRewardType.ConceptCard;

            public BattleCore.Json_BtlDrop AsDrop() => new() { iname = iname, num = num, itype = itype == (int)RaidRewardType.ConceptCard ? "card" : "item" };
        }
    }
}
