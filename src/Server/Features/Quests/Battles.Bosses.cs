/*
 * Runs bosses that stay wounded between battles and pays rewards for stars, for Advance and
 * Genesis events through the same methods. StartBoss puts the enemies and round from BossOf into a
 * new battle; EndBoss stores the wounds after a defeat, or after a victory lets Fell restore the
 * boss and name the reward. SkipBoss goes through Fell too, once for each ticket. The state lives
 * in the player's Sagas: Bosses for wounds and rounds, Claimed for rewards already collected.
 * ModeOf, StarsOf, LapsOf and RewardsIn try the Advance tables first and then those of Genesis, so
 * callers needn't tell the kinds apart.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Drop = VIDA.BattleCore.Json_BtlDrop;

namespace Server.Features;

// Events with a map: rewards for stars, and bosses whose wounds last from one battle to the next.
internal static partial class Battles
{
    [Answers("advance/raidboss")]
    [Answers("genesis/raidboss")]
    public static object BossState(Call call)
    {
        var quest = Call.Need(Array.Find(Tables.World.Quests.quests, quest => IsBoss(quest) && IsAskedFor(call, quest)), EErrCode.UnSelectable);
        CheckRuns(call, quest);
        var boss = BossOf(call, quest);
        // No enemies are stored for a boss that is whole, so its hp then comes from the tables.
        return new MapEventBossState.Response { hp = Array.Find(boss.Enemies, static one => one.boss_flg != 0)?.hp ?? ModeOf(quest).boss_hp, round = boss.Round };
    }

    [Answers("advance/raidboss/btl/req")]
    [Answers("genesis/raidboss/btl/req")]
    public static object StartBoss(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("qid")), EErrCode.UnSelectable);
        Call.Check(IsBoss(quest), EErrCode.UnSelectable);
        CheckIsOut(call, quest);
        var (mode, boss) = (ModeOf(quest), BossOf(call, quest));
        // The item is taken when the battle starts, so a defeat costs as much as a victory.
        call.SpendItem(mode.boss_ch_item_id, mode.boss_ch_item_num, EErrCode.UnSelectable);
        long[] crew = CrewFor(call, quest);
        Call.Check(crew.Length > 0, EErrCode.IllegalParam);
        // Begin makes the battle from the quest; the stored enemies and round are put into it
        // afterwards, which is how old wounds reach the new battle.
        var battle = Begin(call, quest, crew);
        (battle.btlinfo!.enemies, battle.btlinfo.round) = (boss.Enemies, boss.Round);
        return battle;
    }

    [Answers("advance/raidboss/btl/resume")]
    [Answers("genesis/raidboss/btl/resume")]
    public static object ResumeBoss(Call call) => Resume(call);

    [Answers("advance/raidboss/btl/end")]
    [Answers("genesis/raidboss/btl/end")]
    public static object EndBoss(Call call)
    {
        // The quest is read from the battle under way rather than from the request, so a player
        // can't end another boss than the one that was started.
        var info = Current(call, EErrCode.QuestEnd).btlinfo!;
        var (quest, told) = (Call.Need(Tables.World.Find<JSON_QuestParam>(info.qid), EErrCode.QuestEnd), call.Read<EndRequest>().btlendparam);
        Call.Check(IsBoss(quest), EErrCode.QuestEnd);
        var (answer, boss) = (new MapEventBossBtlEnd.Response(), BossOf(call, quest));
        call.Player.Items.Change(ModeOf(quest).boss_ch_item_id); // the answer to the start has no place for what it cost
        UseUp(call, told.inputs);
        // A win pays and restores the boss. Any other status keeps the wounds, provided that the
        // report includes the boss itself; without it the stored state stays as it was.
        if (call.Text("status") == "win")
        {
            Win(call, quest, info, told, answer);
            // Fell must run once for a victory, since it moves the round on. What it names is paid
            // here and shown in the field of the boss's kind, while the other field stays null.
            Json_Gift[] spoils = Pay(call, Fell(call, quest));
            (answer.genesis_boss_reward, answer.advance_boss_reward) = quest.type == (int)QuestTypes.GenesisBoss ? (spoils, (Json_Gift[]?)null) : (null, spoils);
        }
        else if (told.enemies?.FirstOrDefault(static one => one.boss_flg != 0) is { } hurt)
        {
            hurt.hp = Math.Max(hurt.hp, 1); // it isn't beaten before those beside it are
            // Only as many enemies are kept as the quest itself has: with 3 foes and 5 reported,
            // the first 3 are stored. This relies on the report listing the quest's own foes
            // first.
            boss.Enemies = [.. told.enemies.Take(Foes(quest).Count())];
        }
        Close(call);
        return answer;
    }

    /// <summary>Beats a mastered boss without a battle, for a ticket and its writs each time.</summary>
    [Answers("advance/raidboss/skip")]
    [Answers("genesis/raidboss/skip")]
    public static object SkipBoss(Call call)
    {
        var quest = Call.Need(Tables.World.Find<JSON_QuestParam>(call.Text("qid")), EErrCode.UnSelectable);
        Call.Check(IsBoss(quest), EErrCode.UnSelectable);
        CheckIsOut(call, quest);
        long times = call.Number("ticket");
        SpendTickets(call, quest, times);
        var mode = ModeOf(quest);
        // The price grows with the tickets: 3 tickets at 2 items each take 6.
        call.SpendItem(mode.boss_ch_item_id, mode.boss_ch_item_num * (int)times, EErrCode.UnSelectable);
        CountTries(call, quest, (int)times);
        // The drops are an empty list for each victory and the energy is 0, because what a boss
        // leaves is paid below through Fell.
        Reap(call, quest, [.. Enumerable.Repeat<Drop[]>([], (int)times)], CrewFor(call, quest), energy: 0, []);
        // The tickets are worked through one after another, and Fell raises the round in between.
        // A boss with rounds that stands at 4 gives the rewards of rounds 4, 5 and 6 for three
        // tickets. The spread runs its query once, so each reward is paid once.
        return new PartyWindow2.JSON_ReqBtlComRaidResponse
        {
            boss_rewards = [.. Enumerable.Range(0, (int)times).Select(_ => new PartyWindow2.JSON_ReqBtlComRaidResponse.BossReward
            {
                rewards = [.. RewardsIn(Fell(call, quest)).Select(one =>
                {
                    Pay(call, one.Type, one.Iname, one.Num);
                    return new PartyWindow2.JSON_ReqBtlComRaidResponse.Reward { itype = one.Type, iname = one.Iname, num = one.Num };
                })],
            })],
        };
    }

    [Answers("advance/reward/star_mission")]
    [Answers("genesis/reward/star_mission")]
    public static object ClaimStars(Call call)
    {
        var stages = Array.FindAll(Tables.World.Quests.quests, quest =>
            quest.type is (int)QuestTypes.AdvanceStory or (int)QuestTypes.GenesisStory && IsAskedFor(call, quest));
        // The stages found share an area and a difficulty, so the first one's mode stands for them
        // all.
        var steps = StarsOf(ModeOf(Call.Need(stages.FirstOrDefault(), EErrCode.UnSelectable)));
        // An index outside the list gives a null reward, which the check below refuses.
        var (need, reward) = steps.ElementAtOrDefault((int)call.Number("star_index"));
        // Each bit set in m is a star: 5 is binary 101 and counts as 2. A stage without progress
        // adds 0.
        int stars = stages.Sum(stage => int.PopCount(call.Player.Quests.Find(stage.iname)?.m ?? 0));
        Call.Check(reward is not null && stars >= need, EErrCode.IllegalParam);
        // Claim comes before Pay, since it refuses a reward that is already noted.
        Claim(call, reward!);
        return new MapEventRewardStarMission.Response { reward = Pay(call, reward!), advance_stars = AdvanceClaims(call), genesis_stars = GenesisClaims(call) };
    }

    private static ReqBtlCom.AdvanceStar[] AdvanceClaims(Call call) =>
    [
        .. (Tables.World.Quests.AdvanceEvent ?? []).Select(one => new ReqBtlCom.AdvanceStar
        {
            area_id = one.area_id, mode = [.. one.mode_info.Select(mode => new ReqBtlCom.AdvanceStar.Mode { is_reward = Claims(call, mode) })],
        }),
    ];

    /// <summary>
    /// Genesis modes go through Alike, so that Claims needs to know one shape only.
    /// </summary>
    private static ReqBtlCom.GenesisStar[] GenesisClaims(Call call) =>
    [
        .. (Tables.World.Quests.GenesisChapter ?? []).Select(one => new ReqBtlCom.GenesisStar
        {
            area_id = one.area_id, mode = [.. one.mode_info.Select(mode => new ReqBtlCom.GenesisStar.Mode { is_reward = Claims(call, Alike(mode)) })],
        }),
    ];

    /// <summary>
    /// One flag for each step in table order, 1 if collected. The position matches the star_index
    /// that ClaimStars takes.
    /// </summary>
    private static int[] Claims(Call call, JSON_AdvanceEventModeInfoParam mode) =>
        [.. StarsOf(mode).Select(step => call.Player.Sagas.Now.Claimed.Contains(step.Reward) ? 1 : 0)];

    /// <summary>
    /// Notes a reward as collected and refuses it the second time. The events with points use the
    /// same list, with ids that may carry a round.
    /// </summary>
    private static void Claim(Call call, string reward)
    {
        var notes = call.Player.Sagas.Change();
        Call.Check(!notes.Claimed.Contains(reward), EErrCode.IllegalParam);
        notes.Claimed = [.. notes.Claimed, reward];
    }

    /// <summary>A boss that names no quests comes out after one of its difficulty's stages.</summary>
    private static void CheckIsOut(Call call, JSON_QuestParam quest)
    {
        if (quest.cond_quests is not { Length: > 0 })
        {
            var stages = Array.FindAll(Tables.World.Quests.quests, one => one.area == quest.area && one.mode == quest.mode && !IsBoss(one));
            // liberation_qno counts from 1. Of five stages, 3 picks the third, while 0 or 9 falls
            // back to the last. The area needs at least one stage in this mode, or there is no
            // last one to take.
            var last = stages.ElementAtOrDefault(ModeOf(quest).liberation_qno - 1) ?? stages[^1];
            Call.Check(call.Player.Quests.Find(last.iname) is { t: (int)QuestStates.Cleared }, EErrCode.UnSelectable);
        }
        CheckMayPlay(call, quest, ownWay: true);
    }

    private static bool IsBoss(JSON_QuestParam quest) => quest.type is (int)QuestTypes.AdvanceBoss or (int)QuestTypes.GenesisBoss;

    /// <summary>
    /// The difficulty is compared with quest.mode, the same number that ModeOf uses as an index
    /// into mode_info.
    /// </summary>
    private static bool IsAskedFor(Call call, JSON_QuestParam quest) => quest.area == call.Text("area_id") && quest.mode == call.Number("difficulty");

    /// <summary>
    /// Gives the player's entry for this boss and adds one if there is none yet. It goes through
    /// Change and not Now, because callers write to what they get.
    /// </summary>
    private static PlayerState.Boss BossOf(Call call, JSON_QuestParam quest)
    {
        var notes = call.Player.Sagas.Change();
        if (!Array.Exists(notes.Bosses, boss => boss.Quest == quest.iname)) notes.Bosses = [.. notes.Bosses, new() { Quest = quest.iname }];
        return notes.Bosses.First(boss => boss.Quest == quest.iname);
    }

    // The two kinds have records of the same shape, and no name is in both.
    private static JSON_AdvanceEventModeInfoParam ModeOf(JSON_QuestParam quest) =>
        Tables.World.Quests.AdvanceEvent?.FirstOrDefault(one => one.area_id == quest.area)?.mode_info[quest.mode] ??
        Alike(Tables.World.Quests.GenesisChapter.First(one => one.area_id == quest.area).mode_info[quest.mode]);

    /// <summary>
    /// Carries over the fields that the methods here read. Anything more that is to be read through
    /// ModeOf must be added here as well, or it stays at its default for Genesis events.
    /// </summary>
    private static JSON_AdvanceEventModeInfoParam Alike(JSON_GenesisChapterModeInfoParam mode) => new()
    {
        star_id = mode.star_id, liberation_qno = mode.liberation_qno, boss_hp = mode.boss_hp, boss_ch_item_id = mode.boss_ch_item_id, boss_ch_item_num = mode.boss_ch_item_num,
        boss_reward_id = mode.boss_reward_id, lap_boss_id = mode.lap_boss_id,
    };

    /// <summary>
    /// The order is that of the table, which star_index relies on. An id found in neither table
    /// gives an empty list.
    /// </summary>
    private static (int Need, string? Reward)[] StarsOf(JSON_AdvanceEventModeInfoParam mode) =>
    [
        .. Tables.World.Find<JSON_AdvanceStarParam>(mode.star_id)?.stars.Select(static star => (star.need, (string?)star.reward_id)) ??
        Tables.World.Find<JSON_GenesisStarParam>(mode.star_id)?.stars.Select(static star => (star.need, (string?)star.reward_id)) ?? [],
    ];

    /// <summary>
    /// An empty result means that the boss has no rounds, and Fell then leaves its round at 1.
    /// </summary>
    private static (int Round, string? Reward)[] LapsOf(string? id) =>
    [
        .. Tables.World.Find<JSON_AdvanceLapBossParam>(id)?.lap_info.Select(static lap => (lap.round, (string?)lap.reward_id)) ??
        Tables.World.Find<JSON_GenesisLapBossParam>(id)?.lap_info.Select(static lap => (lap.round, (string?)lap.reward_id)) ?? [],
    ];

    /// <summary>A beaten boss comes back whole, and stronger if it has rounds.</summary>
    /// <returns>What it leaves.</returns>
    private static string Fell(Call call, JSON_QuestParam quest)
    {
        var (mode, boss) = (ModeOf(quest), BossOf(call, quest));
        var laps = LapsOf(mode.lap_boss_id);
        // Takes the last lap that the round has reached, so the table must rise by round. With
        // laps at 1, 5 and 10, round 7 gets the reward of 5. If no lap fits, the mode's own reward
        // is used. This has to be read before the round goes up.
        string reward = laps.LastOrDefault(lap => lap.Round <= boss.Round).Reward ?? mode.boss_reward_id;
        (boss.Enemies, boss.Round) = ([], laps.Length > 0 ? boss.Round + 1 : 1);
        return reward;
    }

    /// <summary>
    /// An unknown set yields nothing, so paying it gives an empty list and no error.
    /// </summary>
    private static IEnumerable<(int Type, string Iname, int Num)> RewardsIn(string set) =>
        Tables.World.Find<JSON_AdvanceRewardParam>(set)?.rewards.Select(static one => (one.item_type, one.item_iname, one.item_num)) ??
        Tables.World.Find<JSON_GenesisRewardParam>(set)?.rewards.Select(static one => (one.item_type, one.item_iname, one.item_num)) ?? [];

    private static Json_Gift[] Pay(Call call, string set) => [.. RewardsIn(set).Select(one => Pay(call, one.Type, one.Iname, one.Num))];

    /// <summary>
    /// Guilds.Pay hands the thing out, and the gift returned only describes it for the answer.
    /// </summary>
    private static Json_Gift Pay(Call call, int type, string iname, int num)
    {
        Guilds.Pay(call, type, iname, num);
        return Store.GiftOf((RaidRewardType)type, iname, num);
    }

    /// <summary>Takes from the player's bag what a battle has used up.</summary>
    public static void UseUp(Call call, UsedItem[]? inputs)
    {
        // The count is held between 0 and what the player owns: 5 reported with 3 in the bag takes
        // 3, and a negative count takes none. Items that the player doesn't have are passed over.
        foreach (var used in inputs ?? [])
            if (call.Player.Items.Find(used.use) is { } item) call.SpendItem(used.use, Math.Clamp(used.n, 0, item.num), EErrCode.IllegalParam);
    }
}
