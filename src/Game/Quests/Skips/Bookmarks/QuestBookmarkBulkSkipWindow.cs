/*
 * Keeps one RaidResult from before the bulk skip until it is shown. PIN_INPUT_INIT starts it from
 * the current plan and party, SetBulkSkipResultData adds what the server's answer brought, and the
 * other pin publishes and shows it. Initializing replaces the result, so it has to come before the
 * answer is taken.
 */
using System.Collections;

namespace VIDA;

/// <summary>Notes how things stand before all marked quests are skipped, and shows afterwards what came of it.</summary>
[Pin(PIN_INPUT_INIT, "Note how things stand", PinTypes.Input, 1)]
[Pin(PIN_INPUT_BULK_SKIP_FIN, "Skipped", PinTypes.Input, 2)]
[Pin(PIN_OUTPUT_INIT_FINISH, "Noted", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_SHOW_RESULT_END, "Result closed", PinTypes.Output, 104)]
public class QuestBookmarkBulkSkipWindow : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_BULK_SKIP_FIN = 2, PIN_OUTPUT_INIT_FINISH = 101, PIN_OUTPUT_SHOW_RESULT_END = 104;

    private RaidResult mResult = new(PlayerPartyTypes.BulkSkip);

    /// <summary>Who went.</summary>
    public UnitData[] Crew => [.. mResult.members];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialized();
        else StartTask(ShowResultAsync());
    }

    public void SetBulkSkipResultData(int result_gold, BattleCore.Json_BtlDrop[]? drops, List<RuneData> runes_detail)
    {
        (mResult.gold, mResult.runes_detail) = (result_gold, runes_detail);
        // OrderBy is stable and false sorts before true, so potion, shard A, ticket, shard B
        // become shard A, shard B, potion, ticket. A drop without item data counts as no shard,
        // and null drops as none.
        mResult.AddTotal(GetSortDropResultData(drops));
    }

    private void Initialized()
    {
        var party = Player.FindPartyOfType(PlayerPartyTypes.BulkSkip);
        var plan = QuestBookmarkWindow.Instance?.Plan ?? new([]);
        // Experience is worked out from the plan, not from the answer: 3 runs of 10 unit
        // experience give one lesson of 30, paired with that quest's campaigns.
        mResult = new RaidResult(PlayerPartyTypes.BulkSkip)
        {
            pexp = plan.PlayerExp, uexp = plan.UnitExp,
            lessons = [.. plan.Targets.Select(static target => (target.Count * target.UnitExp, Hub.FindQuestCampaigns(Hub.FindQuest(target.Iname)!)))],
        };
        mResult.Begin(Enumerable.Range(0, party.MAX_UNIT).Select(i => Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i))));
        Fire(PIN_OUTPUT_INIT_FINISH);
    }

    /// <summary>The shards that the player came for lie first.</summary>
    private static IEnumerable<BattleCore.Json_BtlDrop> GetSortDropResultData(BattleCore.Json_BtlDrop[]? drops) =>
        (drops ?? []).OrderBy(static drop => Master.GetItemParam(drop.iname, false)?.type != EItemType.UnitPiece);

    private IEnumerator ShowResultAsync()
    {
        mResult.Publish();
        yield return RaidResultWindow.Show();
        Fire(PIN_OUTPUT_SHOW_RESULT_END);
    }
}
