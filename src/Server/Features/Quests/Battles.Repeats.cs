using System.Globalization;
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Drop = VIDA.BattleCore.Json_BtlDrop;
using Stop = VIDA.AutoRepeatQuestData.EndType;

namespace Server.Features;

// Quests that repeat themselves, each lap as long as the player's best time.
internal static partial class Battles
{
    private const int MostLaps = 99;

    // Clients report the time of a lap themselves, and no battle is as quick as this. Older saves hold shorter ones.
    private const int ShortestLap = 10;

    private static JSON_AutoRepeatQuestBoxParam[] BoxSteps => Tables.World.Master.AutoRepeatQuestBox;

    /// <summary>What the player has bought beside the box's steps.</summary>
    private static int MoreRoom(Call call) => Store.Effective(call, ExpansionPurchaseParam.eExpansionType.AutoBox).Sum(static comfort => comfort.value);

    [Answers("btl/auto_repeat/req")]
    public static object Repeat(Call call)
    {
        var asked = call.Read<ReqAutoRepeatQuestStart.RequestParam>();
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(asked.quest_iname), EErrCode.AutoRepeatQuest_NotQuest);
        var (notes, most) = (call.Player.Outings.Change(), Tables.World.Master.Fix[0].auto_repeat_max);
        Call.Check(Rivals.HasUnlocked(call.Player, UnlockTargets.AutoRepeatQuest), EErrCode.AutoRepeatQuest_AutoRepeatLocked);
        Call.Check(notes.Run is null, EErrCode.AutoRepeatQuest_AlreadyLap);
        Call.Check(HasAllStars(call, quest), EErrCode.AutoRepeatQuest_NotQuestMissionComplete);
        int best = call.Player.Quests.Find(quest.iname)?.b ?? 0;
        Call.Check(quest.is_auto_repeat_quest != 0 && best > 0, EErrCode.AutoRepeatQuest_NotQuest);
        Call.Check(asked.is_full_box != 0 || asked.lap_num > 0 && asked.lap_num <= most, EErrCode.AutoRepeatQuest_InvalidLapNum);
        KeepOptions(call);
        var campaigns = Campaigns.Of(call, quest);
        int energy = campaigns.Energy(quest);
        Call.Check(CanPayLap(call, energy), EErrCode.AutoRepeatQuest_NotStart);
        CheckMayPlay(call, quest);

        notes.Run = new()
        {
            Quest = quest.iname, Crew = CrewFor(call, quest), StartedAt = call.Now, SecondsPerLap = Math.Max(best, ShortestLap), Energy = energy,
            Wanted = notes.FillsBox ? MostLaps : asked.lap_num,
        };
        PlanLaps(call, notes.Run, quest, campaigns);
        return new ReqAutoRepeatQuestStart.Response { auto_repeat = TellRepeat(call) };
    }

    [Answers("btl/auto_repeat/progress")]
    public static object RepeatProgress(Call call) => new ReqAutoRepeatQuestProgress.Response
    {
        auto_repeat = TellRepeat(call, (int)Math.Clamp(call.Number("current_lap_num"), 0, MostLaps)), box_extension_count = call.Player.Outings.Now.BoxSteps,
        box_expansion_purchase_count = MoreRoom(call),
    };

    /// <summary>Laps that are not done yet are given back.</summary>
    [Answers("btl/auto_repeat/end")]
    public static object EndRepeat(Call call)
    {
        var run = Call.Need(call.Player.Outings.Now.Run, EErrCode.AutoRepeatQuest_NotReqLap);
        var (quest, told) = (Tables.World.Find<JSON_QuestParam>(run.Quest)!, TellRepeat(call));
        int undone = run.Laps.Length - told.current_lap_num;
        if (undone > 0)
        {
            told.stop_reason = (int)Stop.SUSPEND;
            if (call.Energy().pt < Tables.World.Master.Fix[0].stmncap) call.GainEnergy(undone * (run.Energy ?? quest.pt));
            CountTries(call, quest, -undone, run.StartedAt);
        }
        var cards = Reap(call, quest, told.drops, run.Crew, run.Energy ?? quest.pt, []);
        call.Player.Outings.Change().Run = null;
        return new ReqAutoRepeatQuestEnd.Response { auto_repeat = told, cards = cards, quests = [ProgressIn(call, quest)], area = call.Player.ChapterCounts.Find(quest.area)! };
    }

    [Answers("btl/auto_repeat/option/set")]
    public static void KeepOptions(Call call)
    {
        var notes = call.Player.Outings.Change();
        (notes.FillsBox, notes.Eats, notes.Reminds) = (call.Number("is_full_box") != 0, call.Number("is_use_drip") != 0, call.Number("is_push") != 0);
    }

    [Answers("btl/auto_repeat/drip/set")]
    public static object KeepFood(Call call)
    {
        string[] food = [.. (call.Read<ReqAutoRepeatQuestSetApItemPriority.RequestParam>().drip_priority ?? []).Distinct()];
        Call.Check(food.All(static iname => Tables.World.Find<JSON_ItemParam>(iname) is { type: (int)EItemType.ApHeal }), EErrCode.IllegalParam);
        return new ReqAutoRepeatQuestSetApItemPriority.Response { drip_priority = call.Player.Outings.Change().Food = food };
    }

    [Answers("btl/auto_repeat/box")]
    public static object Box(Call call)
    {
        var notes = call.Player.Outings.Now;
        return new ReqAutoRepeatQuestBox.Response
        {
            box_extension_count = notes.BoxSteps, drip_priority = notes.Food, is_full_box = notes.FillsBox ? 1 : 0, is_use_drip = notes.Eats ? 1 : 0,
            is_push = notes.Reminds ? 1 : 0, box_expansion_purchase_count = MoreRoom(call),
        };
    }

    /// <summary>A run that was to end with the box goes on, unless it is over.</summary>
    [Answers("btl/auto_repeat/box/add")]
    public static object EnlargeBox(Call call)
    {
        var notes = call.Player.Outings.Change();
        Call.Check(++notes.BoxSteps < BoxSteps.Length, EErrCode.AutoRepeatQuest_BoxSizeLimit);
        call.SpendCoin(BoxSteps[notes.BoxSteps].coin, EErrCode.AutoRepeatQuest_NotEnoughCoin);
        if (notes.Run is { Reason: Stop.BOX_FULL, Wanted: not null } run && TellRepeat(call).current_lap_num < run.Laps.Length)
        {
            var quest = Tables.World.Find<JSON_QuestParam>(run.Quest)!;
            PlanLaps(call, run, quest, Campaigns.Of(call, quest));
        }
        return new ReqAutoRepeatQuestBoxAdd.Response
        {
            player = call.Player.Data.Now, box_extension_count = notes.BoxSteps, lap_num = notes.Run?.Laps.Length ?? 0, is_push = notes.Reminds ? 1 : 0,
            box_expansion_purchase_count = MoreRoom(call),
        };
    }

    /// <param name="known">Laps whose finds the client has already.</param>
    public static Json_AutoRepeatQuestData TellRepeat(Call call, int known = 0)
    {
        if (call.Player.Outings.Now.Run is not { } run) return new();
        int rest = Tables.World.Master.Fix[0].auto_repeat_cooltime;
        int done = (int)Math.Clamp((call.Now - run.StartedAt + rest) / (run.SecondsPerLap + rest), 0, run.Laps.Length);
        return new()
        {
            qid = run.Quest, units = [.. run.Crew.Select(static id => (int)id)], time_per_lap = run.SecondsPerLap, lap_num = run.Laps.Length,
            start_time = TimeManager.FromUnixTime(run.StartedAt).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture), lap_num_not_box = run.Laps.Length,
            is_full_box = call.Player.Outings.Now.FillsBox ? 1 : 0, stop_reason = (int)run.Reason, current_lap_num = done,
            gold = done * Tables.World.Find<JSON_QuestParam>(run.Quest)!.gold, drops = run.Laps[Math.Min(known, done)..done],
        };
    }

    /// <summary>Adds laps, and pays for them, until something ends the run.</summary>
    private static void PlanLaps(Call call, PlayerState.RepeatRun run, JSON_QuestParam quest, JSON_QuestCampaignChildParam[] campaigns)
    {
        var (laps, energy) = (run.Laps.ToList(), run.Energy ?? quest.pt);
        int room = BoxSteps[call.Player.Outings.Now.BoxSteps].size + MoreRoom(call) - laps.Sum(static lap => lap.Length);
        for (run.Reason = run.Wanted == MostLaps ? Stop.LAP_LIMIT : Stop.COMPLETE; laps.Count < run.Wanted; room -= laps[^1].Length)
        {
            Stop? reason = room <= 0 ? Stop.BOX_FULL : TriesLeft(call, quest) <= 0 || !IsKeyTurned(call, quest) ? Stop.CHALLENGE_LIMIT
                : !CanPayLap(call, energy) ? Stop.AP_LACK : null;
            if (reason is { } why)
            {
                run.Reason = why;
                break;
            }
            SpendEnergy(call, quest, energy, EErrCode.AutoRepeatQuest_NotStart);
            CountTries(call, quest, 1);
            laps.Add(DrawRun(call, quest, campaigns));
        }
        run.Laps = [.. laps];
    }

    /// <summary>Eats as much as one lap needs, if the player allows it.</summary>
    private static bool CanPayLap(Call call, int energy)
    {
        var notes = call.Player.Outings.Now;
        var larder = notes.Food.Length > 0 ? notes.Food
            : Tables.World.Master.Item.Where(static item => item.type == (int)EItemType.ApHeal).OrderBy(static item => item.val).Select(static item => item.iname);
        while (call.Energy().pt < energy && notes.Eats && larder.FirstOrDefault(iname => call.Player.Items.Find(iname)?.num > 0) is { } food) Eat(call, food, 1);
        return call.Energy().pt >= energy;
    }
}
