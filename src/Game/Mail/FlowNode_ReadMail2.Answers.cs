/*
 * Applies the server's answer to a mail request to the player's data and prepares what the reward
 * screens read from GlobalVars. Take splits by the mailbox tab: TakeMails handles parcels and
 * tickets, TakeMessage a single letter according to GlobalVars.messageAction. Both hand belongings
 * to TakeBelongings before SetRewordData gathers the gifts into GlobalVars.LastReward.
 * UnitGetReward is filled in before the request is sent, so this half clears it when the answer
 * fails.
 */
using static VIDA.Network;

namespace VIDA;

// What the server's answer changes, and what the reward screens will show of it.
public partial class FlowNode_ReadMail2
{
    protected override void Take(Json_MailRead answer)
    {
        try
        {
            if (GlobalVars.CurrentMailWindowTab != MailWindow.TabType.Message) TakeMails(answer);
            else if (Selected is { } message) TakeMessage(message, answer);
        }
        catch
        {
            // The reward was prepared before sending; if the answer can't be applied it is
            // dropped, so that no screen announces units from it. The exception still goes on to
            // the caller.
            GlobalVars.UnitGetReward = null;
            throw;
        }
        // Letters stop here; the gold and unit notices below are for parcels and tickets.
        if (GlobalVars.CurrentMailWindowTab == MailWindow.TabType.Message) return;
        if (GlobalVars.LastReward.Get() is { } reward) Player.OnGoldChange(reward.Gold);
        if (GlobalVars.UnitGetReward is { Params.Count: > 0 }) Player.OnUnitGet();
    }

    /// <summary>
    /// A refused request drops both the prepared reward and the chosen ticket unit, so neither
    /// leaks into the next attempt. The base class then decides how to go on.
    /// </summary>
    protected override Action On(EErrCode code)
    {
        (GlobalVars.UnitGetReward, GlobalVars.SelectUnitTicketDataValue) = (null, null);
        return base.On(code);
    }

    /// <summary>
    /// Merges the gifts into one reward; an empty sequence gives an empty reward, not null.
    /// </summary>
    public static RewardData GiftDataToRewardData(IEnumerable<GiftData> gifts)
    {
        var reward = new RewardData();
        foreach (var gift in gifts) reward.AddGift(gift);
        return reward;
    }

    /// <summary>
    /// The page and the belongings are updated first, then the rewards are built from
    /// answer.processed, the mails that the server really handled, rather than from the ones that
    /// were asked for.
    /// </summary>
    internal static void TakeMails(Json_MailRead answer)
    {
        TakeBelongings(answer);
        Player.Deserialize(answer.mails);
        Player.TrophyData.OverwriteTrophyProgress(answer.trophyprogs);
        Player.TrophyData.OverwriteTrophyProgress(answer.bingoprogs);
        if (answer.hot_deals is not null) Hub.Deserialize(answer.hot_deals, is_refresh: false);
        // HaveCheckScope starts from this number, so the next check for room depends on keeping it
        // current.
        if (answer.mails is not null) GlobalVars.ConceptCardNum.Set(answer.mails.concept_count);
        var processed = MasterRows.Accepted<MailData, Json_Mail>(answer.processed ?? [], static (mail, json) => mail.Deserialize(json));
        // A card gift counts here when it names a card and carries at least one limit break.
        foreach (var card in processed.SelectMany(static mail => mail.gifts).Where(static gift => gift is { ConceptCardIname: not "", LimitBreakCount: > 0 }))
            Player.UpdateConceptCardLimitBreakTrophy(card.ConceptCardIname, 0, card.LimitBreakCount);
        SetRewordData(processed);
        // The storage figure is passed on only when the reward holds a rune.
        if (GlobalVars.LastReward.Get() is { } reward && HoldsRunes(reward)) Player.NoteRunes(answer.rune_storage_used);
    }

    private static void TakeMessage(MailData message, Json_MailRead answer)
    {
        switch (GlobalVars.messageAction)
        {
            case MessageAction.Delete:
                Player.CurrentMails.Remove(message);
                break;
            case MessageAction.Claim:
                message.claimed = true;
                TakeBelongings(answer);
                var claimed = new MailData();
                // The gifts shown come from the server's copy of the letter, not from the one in
                // the list. If that copy is missing or can't be read, LastReward stays unchanged.
                if (answer.message is not null && claimed.Deserialize(answer.message)) SetRewordData([claimed]);
                break;
            default:
                // A letter read for the first time moves to the end of the list. The test must
                // come before read is set to 1, or the letter would never move.
                if (message.read == 0 && Player.CurrentMails.Remove(message)) Player.CurrentMails.Add(message);
                message.read = 1;
                break;
        }
    }

    /// <summary>
    /// Player and artifacts are skipped when absent, while items and units are handed on as they
    /// came, null included.
    /// </summary>
    private static void TakeBelongings(Json_MailRead answer)
    {
        if (answer.player is not null) Hub.Deserialize(answer.player);
        Hub.Deserialize(answer.items);
        Hub.Deserialize(answer.units);
        if (answer.artifacts is not null) Hub.Deserialize(answer.artifacts, differenceUpdate: true);
    }

    private static void SetRewordData(MailData[] mails)
    {
        if (mails.Length == 0) return;
        if (Array.Exists(mails, static mail => mail.Contains(GiftTypes.ConceptCard))) Player.OnDirtyConceptCardData();
        foreach (var gift in mails.SelectMany(static mail => mail.gifts).Where(static gift => gift.IsGetConceptCardUnit))
            FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(gift.ConceptCardIname));
        // One reward covers the gifts of all the mails together, so opening three mails leads to
        // one combined result.
        GlobalVars.LastReward.Set(GiftDataToRewardData(mails.SelectMany(static mail => mail.gifts)));
        foreach (var gift in mails.SelectMany(static mail => mail.gifts)) TrackGiftAnalytics(gift);
    }

    /// <summary>
    /// A gift is reported once, under the first kind that fits: with 10 coins and 500 gold, the 10
    /// coins are tracked.
    /// </summary>
    private static void TrackGiftAnalytics(GiftData gift)
    {
        const string source = "Gifts";
        if (gift.coin > 0) AnalyticsManager.TrackFreePremiumCurrencyObtain(gift.coin, source);
        else if (gift.gold > 0) AnalyticsManager.TrackNonPremiumCurrencyObtain(AnalyticsManager.NonPremiumCurrencyType.Zeni, gift.gold, source);
        else if (gift.num > 0 && !string.IsNullOrEmpty(gift.iname)) AnalyticsManager.TrackItemObtain(gift.iname, gift.num, source);
    }

    /// <summary>
    /// Looks up each item of the reward in the master data; a name whose lookup gives null doesn't
    /// count as a rune.
    /// </summary>
    private static bool HoldsRunes(RewardData reward) =>
        reward.GiftRecieveItemDataDic.Keys.Any(static iname => Master.GetItemParam(iname, false) is { type: EItemType.Rune });

    public class Json_MailRead
    {
        public Json_PlayerData player;
        public Json_Unit[] units;
        public Json_Item[] items;
        public Json_Friend[] friends;
        public Json_Artifact[] artifacts;

        /// <summary>The page as it is now.</summary>
        public Json_Mails mails;
        public Json_Mail[] processed;
        public JSON_TrophyProgress[] trophyprogs;
        public JSON_TrophyProgress[] bingoprogs;
        public int rune_storage_used;
        public Json_Message message;
        public Json_HotDealInfo[]? hot_deals;
    }
}
