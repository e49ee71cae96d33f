/*
 * Tells the result of a tower match as a timed sequence. Start shows the widget only for the tower
 * kind with a known current floor, and then runs Tell. Tell compares the floor and keys from
 * before the match with the end parameters, moves the keys step by step, and swaps in the new
 * floor if it changed. Arrival and AtTheEnd turn a floor's items into reward tuples, which the
 * list of floors uses too.
 */
using System.Collections;

namespace VIDA;

/// <summary>After a match in the belfry: the keys come or go one by one, then the floor changes, then its present is shown.</summary>
public class VersusTowerKey : Widget
{
    private const float Breath = 0.5f;

    public GameObject? key;
    public Label? floortxt, infoText;
    public GameObject? Rewards;

    /// <summary>Leaves the result. It waits until all is told.</summary>
    public VIDA_Button? Next;

    /// <summary>
    /// A floor without an item name has no present. The item type is parsed by its name, so it must
    /// also exist in RaidRewardType, or Parse throws.
    /// </summary>
    internal static IEnumerable<(RaidRewardType, string, int)> Arrival(VersusTowerParam floor) => string.IsNullOrEmpty(floor.ArrivalIteminame) ? []
        : [(Enum.Parse<RaidRewardType>(floor.ArrivalItemType.ToString(), ignoreCase: true), floor.ArrivalIteminame!, floor.ArrivalItemNum)];

    /// <summary>
    /// Names, types and numbers are parallel arrays: entry i of each makes one reward, so the other
    /// two must be at least as long as the names.
    /// </summary>
    internal static IEnumerable<(RaidRewardType, string, int)> AtTheEnd(VersusTowerParam floor) =>
        (floor.SeasonIteminame ?? []).Select((item, i) => (Enum.Parse<RaidRewardType>(floor.SeasonItemType![i].ToString(), ignoreCase: true), item, floor.SeasonItemnum![i]));

    protected override void Start()
    {
        bool isShown = GlobalVars.SelectedMultiPlayVersusType == VERSUS_TYPE.Tower && Hub.GetCurrentVersusTowerParam() is not null;
        GameObject.SetActive(isShown);
        if (isShown) StartTask(Tell(Hub.GetCurrentVersusTowerParam()!, Hub.GetVsTowerMatchEndParam()));
    }

    private IEnumerator Tell(VersusTowerParam before, VsTowerMatchEndParam end)
    {
        // A rise fills all the keys, a fall empties them, and otherwise the new count is capped at
        // RankupNum. With 3 of 5 keys and an end.key of 4, the goal is 4 and one key is added.
        // Player.VersusTowerKey must still hold the old count, or there is no change to show.
        int keys = Player.VersusTowerKey, goal = end.rankup ? before.RankupNum : end.floor < before.Floor ? 0 : Math.Min(end.key, before.RankupNum);
        if (Next) Next!.Interactable = false;
        GameUtility.SetText(floortxt, LocalizedText.Get("sys.BELFRY_FLOOR", before.Floor));
        GameUtility.SetText(infoText, LocalizedText.Get(end.winbonus ? "sys.BELFRY_WITH_BONUS" : goal > keys ? "sys.BELFRY_GAINED" : goal < keys ? "sys.BELFRY_LOST" : "sys.BELFRY_SAME"));
        VersusTowerMatchInfo.ShowKeys(key, before.RankupNum, keys);
        // Sign makes each step 1 or -1, so the same loop serves gains and losses. Only gains have
        // a sound.
        while (keys != goal)
        {
            yield return WaitFor.Seconds(Breath);
            if (goal > keys) MySound.Instance.PlaySEOneShot("SE_0508");
            keys += Math.Sign(goal - keys);
            VersusTowerMatchInfo.ShowKeys(key, before.RankupNum, keys);
        }
        yield return WaitFor.Seconds(Breath);
        // Runs only if the floor changed and the new one is known. The keys are then drawn anew,
        // since the new floor may need another number of them.
        if (end.floor != before.Floor && Hub.GetCurrentVersusTowerParam(end.floor) is { } after)
        {
            VersusTowerMatchInfo.ShowKeys(key, after.RankupNum, end.key);
            GameUtility.SetText(floortxt, LocalizedText.Get("sys.BELFRY_FLOOR", after.Floor));
            // A floor that asks for no keys is the top one.
            GameUtility.SetText(infoText, LocalizedText.Get(!end.rankup ? "sys.BELFRY_FALL" : after.RankupNum == 0 ? "sys.BELFRY_TOP" : "sys.BELFRY_RISE"));
            if (end.rankup) Player.UpdateVersusTowerTrophyStates(after.VersusTowerID, after.Floor);
            if (end.arravied == 1) Rewards.OrNull()?.ShowRewards(Arrival(after));
        }
        if (Next) Next!.Interactable = true;
    }
}
