/*
 * Opens chapters with keys, lists quests for people on the move, sells new tries and keeps records
 * of victories. TurnKey writes an end time and a victory count of 0 into the progress of the
 * chapter's quests, and IsKeyTurned later judges from those two numbers whether a quest is open.
 * BuyTries gets its offers from PricesOfTries and leaves the payment to Pay, which the extra
 * quests use too. KeepRecord works from the battle held in the player's Won, so it needs a victory
 * first.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// Quests that need a key, a place or another try.
internal static partial class Battles
{
    /// <summary>A key opens a chapter for a time, or for some victories in each of its quests.</summary>
    [Answers("btl/com/open")]
    public static object TurnKey(Call call)
    {
        var chapter = Call.Need(Tables.World.Find<JSON_ChapterParam>(call.Text("areaid")), EErrCode.UnSelectable);
        var quests = Array.FindAll(Tables.World.Quests.quests, quest => quest.area == chapter.iname);
        // One quest that is still open is enough to refuse, so a key can't be spent on a chapter
        // while an earlier key still works there.
        Call.Check(NeedsKey(chapter) && quests.Length > 0 && !quests.Any(quest => IsKeyTurned(call, quest)), EErrCode.UnSelectable);
        call.SpendItem(chapter.keyitem1, chapter.keynum1, EErrCode.UnSelectable);
        // A chapter with a keytime closes at Now + keytime: 3600 turned at 1000 gives 4600.
        // Without one the end is int.MaxValue, and key_limit alone closes the quest.
        foreach (var progress in quests.Select(quest => ProgressIn(call, quest)))
            (progress.n, progress.c) = (chapter.keytime > 0 ? call.Now + chapter.keytime : int.MaxValue, 0);
        return new FlowNode_BtlComOpen.JSON_BtlComOpenResponse();
    }

    /// <summary>The tables tie no quest to a place, so those for people on the move are open wherever they are.</summary>
    [Answers("btl/com/areaquest")]
    public static object NearBy(Call call)
    {
        var type = call.Number("is_multi") == 0 ? QuestTypes.Gps : QuestTypes.MultiGps;
        // A quest that was never played gets a blank entry for the answer, which isn't added to
        // the player's quests.
        JSON_QuestProgress[] near =
        [
            .. Tables.World.Quests.quests.Where(quest => quest.type == (int)type)
                .Select(quest => call.Player.Quests.Find(quest.iname) ?? new JSON_QuestProgress { i = quest.iname, d = new JSON_QuestCount() }),
        ];
        Call.Check(near.Length > 0, EErrCode.NotGpsQuest);
        return new { quests = near };
    }

    /// <summary>Buys a new day's tries at a quest whose tries are used up.</summary>
    [Answers("btl/com/reset")]
    public static object BuyTries(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("iname")), EErrCode.CanNotResetQuest);
        var today = ProgressIn(call, quest).d;
        // A quest without a limit has nothing to buy. With limit 3 and reset_max 2, a player at
        // num 3 and reset 1 may pay and ends at num 0, reset 2; the next request is refused.
        Call.Check(quest.limit > 0 && today.num >= quest.limit && today.reset < quest.reset_max, EErrCode.CanNotResetQuest);
        // The price depends on the purchases made so far, so it is paid before reset goes up.
        Pay(call, PricesOfTries(quest), today.reset);
        (today.num, today.reset) = (0, today.reset + 1);
        return new PartyWindow2.JSON_ReqBtlComResetResponse { player = call.Player.Data.Now };
    }

    /// <summary>Shows others with whom the player has just won.</summary>
    [Answers("btl/com/record/upload")]
    public static void KeepRecord(Call call)
    {
        var won = call.Player.Won.Now;
        Call.Check(won.btlinfo is not null && won.btlid == call.Number("btlid"), EErrCode.NoBtlInfo);
        var (info, told) = (won.btlinfo!, call.Read<RecordRequest>());
        // Achieved has three flags whatever was sent: [1, 2] becomes 1, 0, 0. Units that the
        // player no longer has drop out of Crew. Of items named twice the first entry counts, and
        // items missing from the tables are left out.
        call.Player.Records.Add(new PlayerState.BattleRecord
        {
            Quest = info.qid,
            At = call.Now,
            Achieved = [.. Enumerable.Range(0, 3).Select(i => told.achieved?.ElementAtOrDefault(i) == 1 ? 1 : 0)],
            Crew = [.. (info.units ?? []).Select(member => call.Player.Units.Find(member.iid)).OfType<Json_Unit>()],
            Friend = info.help,
            Items = [.. (told.btlendparam.inputs ?? []).Where(static input => Tables.World.Find<JSON_ItemParam>(input.use) is not null).DistinctBy(static input => input.use).Select(static input => new RecentPartyList.JSON_Item { iname = input.use, num = input.n })],
        });
    }

    /// <summary>
    /// Without a cost table the quest has a single offer, paid in its own reset_item.
    /// </summary>
    private static JSON_ResetCostInfoParam[] PricesOfTries(JSON_QuestParam quest) => Tables.World.Find<JSON_ResetCostParam>(quest.reset_cost)?.cost ??
        [new() { type = (int)eResetCostType.Item, item_iname = quest.reset_item, costs = Tables.World.Master.Fix[0].quest_reset_cost }];

    private static bool NeedsKey(JSON_ChapterParam chapter) => !string.IsNullOrEmpty(chapter.keyitem1) && chapter.keynum1 > 0;

    private static JSON_ChapterParam? KeyChapterOf(JSON_QuestParam quest) =>
        Tables.World.Find<JSON_ChapterParam>(quest.area) is { } chapter && NeedsKey(chapter) ? chapter : null;

    /// <summary>
    /// A quest outside a key chapter counts as open. Otherwise its end must lie ahead, and without
    /// a keytime the victories must also be below key_limit: with a limit of 3, c = 2 is open and c
    /// = 3 is shut.
    /// </summary>
    private static bool IsKeyTurned(Call call, JSON_QuestParam quest) => KeyChapterOf(quest) is not { } chapter ||
        call.Player.Quests.Find(quest.iname) is { } progress && call.Now < progress.n && (chapter.keytime > 0 || progress.c < quest.key_limit);

    private sealed class RecordRequest
    {
        public int[]? achieved { get; init; }
        public required Outcome btlendparam { get; init; }
    }
}
