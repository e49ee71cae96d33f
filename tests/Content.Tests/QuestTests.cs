/*
 * Holds the words of quests, traps and stars against what battles really do. Quest tests start a
 * BattleRun through Begin or Sparring.Starts, step it with Advance and give commands for the unit
 * whose turn it is; the trap test measures one stop on a small SkillBench floor. Numbers in the
 * words are read with the two generated patterns at the end. Changes made to a battle by hand are
 * wrapped in Battle.Change(), and runs are disposed by whoever began them.
 */
using System.Text.RegularExpressions;
using VIDA;

namespace Content.Tests;

/// <summary>Quests are decided by what their words say, and whatever lies or walks about there does what it should.</summary>
public sealed partial class QuestTests : WorldTest
{
    /// <summary>
    /// Bounds the loops, so that a battle which never decides itself fails a test instead of
    /// hanging it.
    /// </summary>
    private const int LongEnough = 60;

    private static readonly string[] Crew = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL", "UN_V2_HARKEN"];

    /// <summary>Some stars ask for several foes in one turn, or for somebody who heals.</summary>
    private static readonly string[] Strikers = ["UN_V2_RENN", "UN_V2_ZAHRI", "UN_V2_LINYA", "UN_V2_PELL", "UN_V2_HARKEN"];

    public QuestTests() => LoadTables();

    /// <summary>All that are fought against the foes of a map.</summary>
    private static IEnumerable<QuestParam> Fought => GameManager.Instance.Quests.Where(static quest => quest.map.Count > 0 && quest.type is not
        (QuestTypes.Arena or QuestTypes.VersusFree or QuestTypes.VersusRank or QuestTypes.RankMatch or QuestTypes.GvG or QuestTypes.GuildRaid or QuestTypes.Tutorial));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_trap_does_what_it_says_to_whoever_stops_there(bool laidByFoe)
    {
        var traps = RecordJson.Read<JSON_MasterParam>(AssetManager.LoadTextData(GameManager.MasterParamPath)!).Trick;
        Assert.All(traps, trap =>
        {
            string words = trap.expr;
            var (health, moved, slowed, ailing, beside) = Stop(trap.iname, laidByFoe);
            // The words carry the amount, and "gets back" its sign: "25% of" gives -25, or 25 for
            // a trap that heals. Health is in whole points, hence the leeway of one on either
            // side.
            int share = int.Parse(Share().Match(words).Groups[1].Value) * (words.Contains("gets back") ? 1 : -1);
            Assert.InRange(health, share - 1, share + 1);
            // These four run both ways: a trap that does something its words leave out fails as
            // well.
            Assert.Equal(words.Contains("beside"), beside);
            Assert.Equal(words.Contains("slides"), moved);
            Assert.Equal(words.Contains("slower"), slowed);
            Assert.Equal(words.Contains("poisoned"), ailing);
        });
    }

    /// <summary>Pages and portraits show the element of the table, while battles take that of the map. Whoever is drawn, or comes later, counts too.</summary>
    [Fact]
    public void Whoever_stands_in_a_battle_is_what_their_page_says()
    {
        string[] sets = [.. Directory.GetFiles(Path.Combine(Paths.Data, "Resources", "LocalMaps"), "*_set.json").Select(static file => Path.GetFileNameWithoutExtension(file))];
        var elements = sets.SelectMany(static set =>
        {
            // Foes come from three lists, of which any may be absent. Random and empty symbols
            // name no unit yet and are left out; the decks hold those who are drawn.
            var map = RecordJson.Read<JSON_MapUnit>(AssetManager.LoadTextData(AssetPath.LocalMap(set))!);
            return (map.enemy ?? []).Concat(map.deck ?? []).Concat(map.inf_deck ?? []).Where(static foe => foe is { IsRandSymbol: false, IsEmptySymbol: false }).Select(foe => (set, foe));
        }).Select(static placed =>
        {
            var unit = new Unit();
            Assert.True(unit.Setup(null, new NPCSetting(placed.foe)), $"{placed.set}: {placed.foe.iname}");
            Assert.True(unit.Element == unit.UnitParam.element, $"{placed.set}: {placed.foe.iname} is {unit.Element}, and its page says {unit.UnitParam.element}.");
            return unit.Element;
        }).ToHashSet();
        // Somebody of every element must stand on some map. Collecting the set is also what runs
        // the checks above, since the queries are lazy.
        Assert.Equal(Enum.GetValues<EElement>().Length, elements.Count);
    }

    /// <summary>A quest for several players is decided as the one is whose field it borrows.</summary>
    [Fact]
    public void The_words_name_what_decides()
    {
        (string Words, string Who, Action<Unit, TrickData?> Deed, BattleCore.QuestResult Result)[] decisions =
        [
            ("^Beat (?!every)", "e1", Fall, BattleCore.QuestResult.Win),
            ("let .* sleep", "w1", Fall, BattleCore.QuestResult.Lose),
            ("^Reach", "p1", Arrive, BattleCore.QuestResult.Win),
            ("home$", "w1", Arrive, BattleCore.QuestResult.Win),
            ("gets past", "e1", Arrive, BattleCore.QuestResult.Lose),
        ];
        // A row selects quests by their words, does one deed to the unit of that name and tells
        // the result it must bring.
        foreach (var (words, who, deed, result) in decisions)
        {
            var quests = Fought.Where(quest => Regex.IsMatch(quest.cond, words)).ToList();
            // A pattern that no longer fits any quest must fail, not pass with nothing tried.
            Assert.NotEmpty(quests);
            Assert.All(quests, quest =>
            {
                using var run = Begin(quest);
                // Still undecided before the deed, so the result afterwards comes from it alone.
                Assert.Equal(BattleCore.QuestResult.Pending, run.Battle.GetQuestResult());
                // The mark is null on maps without one. Fall ignores it, while Arrive needs it.
                using (run.Battle.Change()) deed(run.Battle.AllUnits.Find(unit => unit.UniqueName == who)!, TrickData.GetEffectAll().Find(static trap => trap.TrickParam.Iname == "TR_MARK"));
                Assert.Equal(result, run.Battle.GetQuestResult());
            });
        }

        static void Fall(Unit unit, TrickData? mark) => unit.CurrentStatus.param.hp = 0;
        // Puts the unit straight onto the mark, without a walk or a turn.
        static void Arrive(Unit unit, TrickData? mark) => (unit.x, unit.y) = (mark!.GridX, mark.GridY);
    }

    [Fact]
    public void So_many_turns_are_so_many()
    {
        var quests = Fought.Where(static quest => Turns().IsMatch(quest.cond)).ToList();
        // Makes sure that the pattern reaches this type of quest too.
        Assert.Contains(quests, static quest => quest.type == QuestTypes.WorldRaid);
        Assert.All(quests, static quest =>
        {
            using var run = Begin(quest);
            int turns = 0;
            // One turn beyond the bound is allowed, and then the comparison below fails.
            while (run.Advance() && turns <= LongEnough)
            {
                // Only turns of the player's side count. All units, foes too, merely wait, so
                // nothing but the count can end the battle.
                if (run.Battle.CurrentUnit!.Side == EUnitSide.Player) turns++;
                run.Battle.CommandWait(false);
            }
            // With "10 turns" the battle must end after exactly 10, won if the words begin with
            // "Hold out" and lost otherwise.
            Assert.Equal((int.Parse(Turns().Match(quest.cond).Groups[1].Value), quest.cond.StartsWith("Hold out") ? BattleCore.QuestResult.Win : BattleCore.QuestResult.Lose), (turns, run.Result));
        });
    }

    [Fact]
    public void Whoever_has_a_round_or_a_way_walks_it()
    {
        // Counted over all quests, as most checks would pass quietly if no unit had a route.
        int walkers = 0;
        Assert.All(Fought, quest =>
        {
            using var run = Begin(quest, Crew[..2], 99); // a whole crew that only waits may fill the road
            // Remembers the starting cell of those who have a route.
            var begun = run.Battle.AllUnits.Where(static unit => unit.SettingNPC?.patrol.routes is { Length: > 0 }).ToDictionary(static unit => unit, static unit => (unit.x, unit.y));
            if (begun.Count == 0) return;
            walkers += begun.Count;
            HashSet<Unit> gone = [];
            while (gone.Count < begun.Count && run.Turns < LongEnough && run.Advance())
            {
                // The player's units stand still, so that whoever moves does so by the machine's
                // choice.
                if (!run.Battle.CurrentUnit!.IsNPC) run.Battle.CommandWait(false);
                else run.LetMachineCommand();
                // Being away from the start once is enough; a round that leads back there does not
                // undo it.
                gone.UnionWith(begun.Where(static one => (one.Key.x, one.Key.y) != one.Value).Select(static one => one.Key));
            }
            // Those whose route is not to be kept must give it up when hit; the others are not
            // asked.
            foreach (var unit in begun.Keys.Where(static unit => unit.SettingNPC!.patrol.keeped == 0))
            {
                using (run.Battle.Change()) run.Battle.NotifyDamagedActionStart(run.Battle.Player[0], unit);
                Assert.False(unit.IsAIPatrolTable(), $"{quest.iname}: {unit.UniqueName} is hit, and walks on.");
            }
            Assert.True(gone.Count == begun.Count, $"{quest.iname}: {run.Result} {run.Turns} {string.Join(", ", begun.Keys.Except(gone).Select(static unit => $"{unit.UniqueName} {unit.x},{unit.y}"))}");
        });
        Assert.NotEqual(0, walkers);
    }

    /// <summary>Of those that a battle decides, and not who is sent there. The machine seeks treasure, but leaves other things alone.</summary>
    [Fact]
    public void Each_star_can_be_won()
    {
        const int battles = 4, mostLevel = 99;
        Assert.All(Fought.Where(static quest => quest.bonusObjective is { Length: > 0 }), static quest =>
        {
            // Removes the stars that hang on the crew, the mode or a certain way of fighting; the
            // rest must be won below.
            var left = quest.bonusObjective!.Where(static star => star.Type is not (EMissionType.NoAutoMode or EMissionType.BreakObj or EMissionType.Finisher or EMissionType.MaxPartySize
                or EMissionType.LimitedUnitElement or EMissionType.LimitedUnitID)).ToHashSet();
            // Twelve pairings of crew and level at most, stopping as soon as no star is left.
            foreach (var (crew, above) in from crew in new[] { Strikers, Crew, Strikers, Crew } from above in new[] { 20, 0, 40 } select (crew, above))
            {
                if (left.Count == 0) return;
                // The level is capped: a quest of level 70 with 40 above gives 99. The third
                // argument shifts as stars are won, 13 with three left and 9 with two.
                var starts = Sparring.Starts(quest, _ => Sparring.PartyFor(quest, crew, Math.Min(quest.lv + above, mostLevel)), 1 + left.Count * battles, battles);
                // The wins are gathered into an array first, because the parallel battles still
                // read the set that is then reduced.
                left.ExceptWith([.. starts.AsParallel().SelectMany(start => Won(start, left))]);
            }
            Assert.True(left.Count == 0, $"{quest.iname}: {string.Join(", ", left.Select(static star => $"{star.Type} {star.TypeParam}"))}");
        });

        // Tells which stars one battle has won. A battle that is not won gives none, whatever was
        // achieved in it.
        static QuestBonusObjective[] Won(BattleStart start, IEnumerable<QuestBonusObjective> stars)
        {
            using var run = new BattleRun(start);
            ((BattleStart.Kept)run.Battle.Supplies).Switches |= BattleSwitches.AutoSeeksTreasure;
            if (run.FightOut() != BattleCore.QuestResult.Win) return [];
            int progress = 0;
            return [.. stars.Where(star => run.Battle.IsBonusObjectiveComplete(star, ref progress))];
        }
    }

    /// <summary>
    /// Lays a trap under the user, lets them end their turn on it and compares before and after.
    /// The neighbour in the next cell shows whether the trap reaches beyond its own.
    /// </summary>
    private static (int Health, bool Moved, bool Slowed, bool Ailing, bool Beside) Stop(string trap, bool laidByFoe)
    {
        using var bench = new SkillBench("COLM", "GATEWARDEN", ("PELL", 2), ("SWEEPER", 6));
        var (user, neighbour) = (bench.User, bench["PELL"]);
        bench.Await(user);
        using (bench.Battle.Change())
        {
            TrickData.EntryEffect(trap, user.x, user.y, null, laidByFoe ? bench["SWEEPER"] : null);
            // At half health both a loss and a gain can be seen.
            foreach (var unit in new[] { user, neighbour }) unit.CurrentStatus.param.hp = unit.MaximumStatus.param.hp / 2;
        }
        var (x, full, speed) = (user.x, (int)user.MaximumStatus.param.hp, (int)user.CurrentStatus.param.spd);
        int other = neighbour.CurrentStatus.param.hp;
        bench.Wait();
        // In percent of full health: with 200 points, going from 100 to 150 gives 25, and to 50
        // gives -25.
        int health = (int)Math.Round((user.CurrentStatus.param.hp - full / 2) * 100.0 / full);
        var (moved, beside) = (user.x != x, neighbour.CurrentStatus.param.hp != other);
        // Speed is compared only when the user's next turn has come.
        bench.Await(user);
        bool slowed = user.CurrentStatus.param.spd < speed;
        // Poison may not take at the first stop, so up to six more follow. Health is refilled each
        // time lest the user die of them; it was measured above, so this doesn't blur the result.
        for (int tries = 0; tries < 6 && !user.IsUnitCondition(EUnitCondition.Poison); tries++)
        {
            using (bench.Battle.Change()) user.CurrentStatus.param.hp = full;
            bench.Await(user);
            bench.Wait();
        }
        return (health, moved, slowed, user.IsUnitCondition(EUnitCondition.Poison), beside);
    }

    /// <summary>
    /// Without a crew the usual one goes. One start is asked for and taken, and the caller disposes
    /// the run.
    /// </summary>
    private static BattleRun Begin(QuestParam quest, string[]? crew = null, int? level = null) => new(Sparring.Starts(quest, _ => Sparring.PartyFor(quest, crew ?? Crew, level), 1, 1)[0]);

    /// <summary>
    /// Captures the number, so "25% of" gives 25.
    /// </summary>
    [GeneratedRegex(@"(\d+)% of")]
    private static partial Regex Share();

    [GeneratedRegex(@"(\d+) turns")]
    private static partial Regex Turns();
}
