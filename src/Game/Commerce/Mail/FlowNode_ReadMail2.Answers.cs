/*
 * Takes over the server's answer to reading mails or handling a message. OnSuccess sorts out
 * errors first, then goes by the open tab: TakeMails for gift mails, TakeMessage for the selected
 * message. Both use TakeBelongings to update what the player owns and SetRewordData to fill
 * GlobalVars.LastReward for the reward screens. Close reads that reward again to report gold and
 * units, so it has to come after SetRewordData.
 */
using static VIDA.Network;

namespace VIDA;

// What the server's answer changes, and what the reward screens will show of it.
public partial class FlowNode_ReadMail2
{
    public override void OnSuccess(WWWResult www)
    {
        // Rewards noted for the screens are dropped before leaving, so that a failed request shows
        // no unit. The three codes named here go back, and other errors offer a retry.
        if (IsError)
        {
            (GlobalVars.UnitGetReward, GlobalVars.SelectUnitTicketDataValue) = (null, null);
            if (ErrCode is EErrCode.NoMail or EErrCode.MailReadable or EErrCode.Gift_ConceptCardBoxLimit) OnBack();
            else OnRetry();
            return;
        }
        // An answer without a body becomes an empty one, so the code below can test single fields
        // for null.
        var answer = ReadBody<Json_MailRead>(www) ?? new Json_MailRead();
        RemoveAPI();
        if (GlobalVars.CurrentMailWindowTab != MailWindow.TabType.Message) TakeMails(answer);
        else if (Selected is { } message) TakeMessage(message, answer);
        else Close();
    }

    public static RewardData GiftDataToRewardData(IEnumerable<GiftData> gifts)
    {
        var reward = new RewardData();
        foreach (var gift in gifts) reward.AddGift(gift);
        return reward;
    }

    private void TakeMails(Json_MailRead answer)
    {
        // Close stands behind the catch, so gold, units and success are reported only after the
        // whole answer was taken over.
        try
        {
            TakeBelongings(answer);
            Player.Deserialize(answer.mails);
            Player.TrophyData.OverwriteTrophyProgress(answer.trophyprogs);
            Player.TrophyData.OverwriteTrophyProgress(answer.bingoprogs);
            if (answer.mails is not null) GlobalVars.ConceptCardNum.Set(answer.mails.concept_count);
            var processed = MasterRows.Accepted<MailData, Json_Mail>(answer.processed ?? [], static (mail, json) => mail.Deserialize(json));
            foreach (var card in processed.SelectMany(static mail => mail.gifts).Where(static gift => gift is { ConceptCardIname: not "", LimitBreakCount: > 0 }))
                Player.UpdateConceptCardLimitBreakTrophy(card.ConceptCardIname, 0, card.LimitBreakCount);
            // Must come before the rune check, which looks into the LastReward that is set here.
            SetRewordData(processed);
            if (GlobalVars.LastReward.Get() is { } reward && HoldsRunes(reward))
            {
                Player.OnDirtyRuneData();
                Player.SetRuneStorageUsedNum(answer.rune_storage_used);
            }
        }
        catch (Exception e)
        {
            GlobalVars.UnitGetReward = null;
            DebugUtility.LogException(e);
            return;
        }
        Close();
    }

    private void TakeMessage(MailData message, Json_MailRead answer)
    {
        // Delete and reading change the local list without using the answer. Claim also takes over
        // belongings, and shows a reward only if the answer brings a message that can be
        // deserialized.
        switch (GlobalVars.messageAction)
        {
            case MessageAction.Delete:
                Player.CurrentMails.Remove(message);
                Finish(OUTPUT_MESSAGE_NOGIFTS);
                break;
            case MessageAction.Claim:
                message.claimed = true;
                TakeBelongings(answer);
                var claimed = new MailData();
                if (answer.message is not null && claimed.Deserialize(answer.message)) SetRewordData([claimed]);
                Success();
                break;
            default:
                // A message read for the first time moves to the end: reading A in A, B, C gives
                // B, C, A. Remove returns false for a message that is not in the list, which keeps
                // it from being added.
                if (message.read == 0 && Player.CurrentMails.Remove(message)) Player.CurrentMails.Add(message);
                message.read = 1;
                Finish(OUTPUT_READ_MESSAGE);
                break;
        }
    }

    private static void TakeBelongings(Json_MailRead answer)
    {
        var hub = GameManager.Instance;
        if (answer.player is not null) hub.Deserialize(answer.player);
        hub.Deserialize(answer.items);
        hub.Deserialize(answer.units);
        // Artifacts come as a difference update, and a missing list is skipped rather than handed
        // on.
        if (answer.artifacts is not null) hub.Deserialize(answer.artifacts, differenceUpdate: true);
    }

    private static void SetRewordData(MailData[] mails)
    {
        // Without mails LastReward keeps its earlier value.
        if (mails.Length == 0) return;
        if (Array.Exists(mails, static mail => mail.Contains(GiftTypes.ConceptCard))) Player.OnDirtyConceptCardData();
        // Cards that bring a unit are queued with display data made from their name, for the node
        // that presents such units.
        foreach (var gift in mails.SelectMany(static mail => mail.gifts).Where(static gift => gift.IsGetConceptCardUnit))
            FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(gift.ConceptCardIname));
        // The gifts of the whole batch become one reward, so the screens show a single sum.
        GlobalVars.LastReward.Set(GiftDataToRewardData(mails.SelectMany(static mail => mail.gifts)));
    }

    /// <summary>
    /// The keys are item names; a name without an item param counts as no rune.
    /// </summary>
    private static bool HoldsRunes(RewardData reward) =>
        reward.GiftRecieveItemDataDic.Keys.Any(static iname => GameManager.Instance.MasterParam.GetItemParam(iname, false) is { type: EItemType.Rune });

    private void Close()
    {
        if (GlobalVars.LastReward.Get() is { } reward) Player.OnGoldChange(reward.Gold);
        if (GlobalVars.UnitGetReward is { Params.Count: > 0 }) Player.OnUnitGet();
        Success();
    }

    /// <summary>
    /// FlowNode_ReadMail uses this shape for its answer too, so a changed field concerns both
    /// nodes.
    /// </summary>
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
        /// <summary>
        /// Taken over only when the reward holds a rune; otherwise the player's number stays.
        /// </summary>
        public int rune_storage_used;
        /// <summary>
        /// Read only after a claim, as the source of the reward to show.
        /// </summary>
        public Json_Message message;
    }
}
