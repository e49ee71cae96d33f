/*
 * Common steps for nodes that claim missions. BeginClaim resolves the selected trophies and notes
 * level, unit count and experience before anything is paid. TakePayment then applies the answer,
 * lets the rewards count for other missions, compares the player with those notes and marks the
 * trophies as ended. BindSummary prepares the sum for the reward window, and Done clears the
 * multiple selection. MissionClaims holds the steps that don't depend on a node.
 */
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>What all claims of missions share: the choice that a screen left in <see cref="GlobalVars"/>, and what follows a payment.</summary>
public abstract class FlowNode_MissionClaim<TAnswer> : RequestNode<TAnswer> where TAnswer : class, new()
{
    /// <summary>Is given the sum of the rewards.</summary>
    public GameObject? RewardWindow;
    public string ReviewURL_Android = "";
    public string ReviewURL_iOS = "";
    public string ReviewURL_Generic = "";
    public string ReviewURL_Twitter = "";
    public string ReviewURL_Facebook = "";

    /// <summary>
    /// Refilled by BeginClaim; marking, counting and the summary all work on this list, so they
    /// need that call first.
    /// </summary>
    protected readonly List<TrophyParam> mTrophyParam = [];
    private int mLevelOld;
    private int mUnitCountsOld;

    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected IEnumerable<TrophyObjective> Objectives => mTrophyParam.SelectMany(static trophy => trophy.Objectives);

    /// <summary>Notes how things stand, and returns the chosen missions' states: yesterday's, where one still waits.</summary>
    protected List<TrophyState> BeginClaim()
    {
        var player = Hub.Player;
        mTrophyParam.Clear();
        // A list of names takes precedence over the single selection. Names without a trophy are
        // dropped, so the result can be shorter than the selection or empty.
        mTrophyParam.AddRange((GlobalVars.SelectedTrophies ?? [GlobalVars.SelectedTrophy.Get() ?? ""]).Select(Hub.MasterParam.GetTrophy).OfType<TrophyParam>());
        (mLevelOld, mUnitCountsOld) = (player.Lv, player.Units?.Count ?? 0);
        GlobalVars.PlayerExpOld.Set(player.Exp);
        return mTrophyParam.ConvertAll(trophy => player.TrophyData.GetTrophyCounter(trophy, true));
    }

    protected override void Done(int pin)
    {
        // Left in place, the list would take precedence over a single trophy chosen for the next
        // claim.
        GlobalVars.SelectedTrophies = null;
        base.Done(pin);
    }

    protected void CountNewUnits()
    {
        // A null unit list makes the comparison false. The call is made once, however many units
        // were added.
        if (Hub.Player.Units?.Count > mUnitCountsOld) Hub.Player.OnUnitGet();
    }

    protected void CountNewLevels()
    {
        var player = Hub.Player;
        // Passes the number of levels gained: from 9 to 12 gives 3.
        if (player.Lv > mLevelOld) player.OnPlayerLevelChange(player.Lv - mLevelOld);
        GlobalVars.PlayerLevelChanged.Set(player.Lv != mLevelOld);
        GlobalVars.PlayerExpNew.Set(player.Exp);
    }

    protected void MarkClaimed()
    {
        Hub.Player.TrophyData.MarkTrophiesEnded([.. mTrophyParam]);
        mTrophyParam.ForEach(Hub.Player.OnMissionClaim);
        foreach (var trophy in mTrophyParam) Hub.CheckTrophyForAchievement(trophy);
        Hub.RequestUpdateBadges(GameManager.BadgeTypes.DailyMission);
    }

    protected void BindSummary()
    {
        if (!RewardWindow) return;
        var summary = new RewardData();
        foreach (var trophy in mTrophyParam)
        {
            summary.Coin += trophy.Coin;
            summary.Gold += trophy.Gold;
            summary.Exp += trophy.Exp;
            foreach (var (iname, num) in trophy.Items)
            {
                // The same item from several missions becomes one entry: 5 from one and 3 from
                // another are a single line, not two.
                if (summary.Items.Find(item => item.ItemID == iname) is { } known) known.Gain(num);
                else summary.AppendItem(iname, num);
            }
        }
        DataSource.Bind(RewardWindow!, summary);
    }

    /// <summary>The page that belongs to an objective, or null where it is not about one.</summary>
    protected string? PageOf(TrophyObjective objective) => objective.type switch
    {
        TrophyConditionTypes.followtwitter => ReviewURL_Twitter,
        TrophyConditionTypes.followfb => ReviewURL_Facebook,
        TrophyConditionTypes.external_link_achieved => objective.sval_base,
        _ => null,
    };

    /// <summary>Takes over the payment for ordinary missions.</summary>
    protected void TakePayment(Json_TrophyPlayerDataAll paid)
    {
        // Has to come before the counting below, which compares the player's new level and units
        // with the values noted in BeginClaim.
        MissionClaims.Take(paid.player, paid.items, paid.units);
        FlowNode_ReqUpdateTrophy.Deserialize(paid.concept_cards);
        Hub.Deserialize(paid.hot_deals, false);
        GameManager.EnterStars(paid.star_mission);
        // The rewards are counted for each claimed trophy from its own data, not from the answer.
        mTrophyParam.ForEach(MissionClaims.CountRewards);
        CountNewLevels();
        CountNewUnits();
        MarkClaimed();
    }
}

/// <summary>
/// Steps of a claim that work on the player and GlobalVars alone, without a node's state.
/// </summary>
internal static class MissionClaims
{
    /// <summary>Takes what was paid. Stamina that found no room isn't told as received.</summary>
    public static void Take(Json_TrophyPlayerData? player, Json_Item[]? items, Json_Unit[]? units)
    {
        var hub = GameManager.Instance;
        // Read before the rewards are taken, since the difference shows how much stamina was
        // really added.
        int before = hub.Player.Stamina;
        hub.TakeRewards(player, items, units);
        // With 50 promised and stamina going from 90 to 100, 10 is told. A drop gives 0, and a
        // rise beyond the promise is cut to it.
        if (GlobalVars.LastReward.Get() is { } told) told.Stamina = Math.Clamp(hub.Player.Stamina - before, 0, told.Stamina);
    }

    /// <summary>Rewards count for other missions.</summary>
    public static void CountRewards(TrophyParam trophy)
    {
        var player = GameManager.Instance.Player;
        // Each item entry is passed on separately, while coins and gold are passed on once per
        // trophy, even when they are zero.
        foreach (var item in trophy.Items) player.OnItemQuantityChange(item.iname, item.Num);
        player.OnCoinChange(trophy.Coin);
        player.OnGoldChange(trophy.Gold);
    }
}
