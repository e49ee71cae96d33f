/*
 * Builds scenario texts out of seeded random numbers. World adds a set of units, with skills drawn
 * from the arsenal, to the shared records; Battle writes a map and places some of those units on
 * it by name. The two meet only in the unit names u0 to u23, so a battle fits each world made
 * here. The same seed gives the same text, and since each draw moves the dice on, adding, removing
 * or reordering a draw changes what follows it.
 */
using System.Text;

namespace VIDA.Tests;

/// <summary>Writes scenarios by chance, so that one which breaks something can be kept as a file.</summary>
internal static class RandomScenarios
{
    /// <summary>
    /// The last kind, u23, is the big unit. Battle draws from u0 to u22 and places u23 separately.
    /// </summary>
    private const int Kinds = 24;

    private static readonly string[] Traps = ["SPIKES", "MINE", "SPRING", "WELL", "FIRE"];
    private static readonly string[] Sides = ["pall", "eall"];
    /// <summary>
    /// Each plan starts with a space because it is joined directly to the word before it. Three of
    /// the seven are empty, so about three foes in seven have no plan.
    /// </summary>
    private static readonly string[] Plans =
    [
        "", "", "", " acttbl.looped=1 acttbl.actions.skill=STRIKE acttbl.actions.turn=2 acttbl.actions.noExecAct=1", " acttbl.actions.type=2 acttbl.actions.turn=1",
        " search=3 patrol.looped=1 patrol.routes.x=2 patrol.routes.y=3 patrol.routes.length=1", " notice_damage=1",
    ];
    private static readonly string[] Minds = ["AI_ENEMY", "OPEN", "SLY"];

    /// <summary>Records, with units that many battles can share.</summary>
    public static string World(int seed)
    {
        var dice = new Random(seed);
        string arsenal = ScenarioWorld.Text("Arsenal.txt");
        // Only skills below this heading can be learned, and the second word of each line is taken
        // as the name. The heading must stay in the arsenal, or the slice fails.
        string[] skills = [.. Scenario.Lines(arsenal[arsenal.IndexOf("# Units learn", StringComparison.Ordinal)..]).Select(static line => line.Words[1])];
        var text = new StringBuilder(arsenal);
        for (int i = 0; i < Kinds; i++)
        {
            dice.Shuffle(skills);
            // Takes five different skills, so the arsenal must offer at least that many. STANCE
            // gets the number of the unit, because its record names that unit's own ability.
            string[] known = [.. skills[..5].Select(skill => skill == "STANCE" ? skill + i : skill)];
            // The stance swaps the unit's ability for that of the next kind, and the last leads
            // back to the first: u5 goes from AB_u5 to AB_u6, u23 from AB_u23 to AB_u0.
            if (known.Contains("STANCE" + i))
                text.AppendLine($"skill STANCE{i} eff_type=Buff target=Self range=0 sonoba=1 t_buff=HASTE ac_fr_ab_id=AB_u{i} ac_to_ab_id=AB_u{(i + 1) % Kinds} ac_turn={i % 4} ac_is_self=1 ac_is_reset={i % 2}");
            string size = i == Kinds - 1 ? "sw=2 sh=2 sd=2 no_kb=1 no_trw=1 no_chg=1 " : "";
            // The upper bound of Next is left out, so hp runs from 40 to 159 and elem from 0 to 6.
            text.AppendLine($"unit u{i} {size}hp={dice.Next(40, 160)} atk={dice.Next(25, 70)} mag={dice.Next(25, 70)} spd={dice.Next(70, 140)} dex={dice.Next(150)} " +
                            $"cri={dice.Next(100)} mov={dice.Next(2, 6)} jmp={dice.Next(1, 4)} elem={dice.Next(7)} skills={string.Join(',', known)}");
        }
        return text.ToString();
    }

    /// <summary>A map with units, for any of those worlds.</summary>
    /// <param name="contest">Whether the other side is a player's party.</param>
    public static string Battle(int seed, bool contest = false)
    {
        var dice = new Random(seed);
        var text = new StringBuilder($"seed {seed}\n");
        int width = dice.Next(5, 10), height = dice.Next(5, 9);
        var free = new List<string>();
        // Outside the corner, 14 equal chances make one hole, one water, one height of 3, four of
        // height 1 and seven flat cells.
        for (int y = 0; y < height; y++)
        {
            // The big unit has its corner.
            string[] row = [.. Enumerable.Range(0, width).Select(x => x < 2 && y < 2 ? "0" : dice.Next(14) switch { 0 => "x", 1 => "~", 2 => "3", < 7 => "1", _ => "0" })];
            // Holes and the corner of the big unit are left out. Water stays, so units can start
            // in it.
            free.AddRange(Enumerable.Range(0, width).Where(x => row[x] != "x" && (x > 1 || y > 1)).Select(x => $"{x},{y}"));
            text.AppendLine("map " + string.Join(' ', row));
        }
        var cells = new Queue<string>(free.OrderBy(_ => dice.Next()));
        // Taking from a queue keeps kinds and cells from being used twice, but an empty queue
        // throws. The ranges below take at most 17 of the 23 kinds; raise them with that in mind.
        var kinds = new Queue<string>(Enumerable.Range(0, Kinds - 1).OrderBy(_ => dice.Next()).Select(static i => $"u{i}"));
        Some(1, 4, () => $"party {kinds.Dequeue()} {cells.Dequeue()} ai={Any(Minds)}");
        if (contest)
        {
            Some(1, 4, () => $"rival {kinds.Dequeue()} {cells.Dequeue()} ai={Any(Minds)}");
            // Traps draw from the list and not from the queue, so one may lie under a unit or on
            // another trap.
            Some(0, 4, () => $"lay {Any(Traps)} {Any(free)}");
            return text.ToString();
        }
        Some(0, 2, () => $"reserve {kinds.Dequeue()}");
        Some(1, 4, () => $"foe {kinds.Dequeue()} {cells.Dequeue()} ai={Any(Minds)}{Any(Plans)}");
        Some(0, 1, () => $"foe {kinds.Dequeue()} {cells.Dequeue()} wait_e={dice.Next(60)}");
        Some(0, 2, () => $"foe {kinds.Dequeue()} {cells.Dequeue()} entries.type={Any(["DecrementMember", "DecrementHp", "DeadEnemy", "UsedSkill", "WithdrawEnemy", "DecrementUnit"])} entries.unit={Any(Sides)} entries.value={dice.Next(1, 30)} entries.skill=STRIKE");
        Some(0, 2, () => $"foe {kinds.Dequeue()} {cells.Dequeue()} trg.trg={Any(["WdHpDownRate", "WdHpDownValue", "WdElapsedTurn", "WdDeadUnit"])} trg.type=Withdraw trg.cnt=1 trg.ival={dice.Next(1, 60)} trg.tag={Any(["pall", "eall", ""])}");
        Some(0, 1, () => $"foe chest {cells.Dequeue()} trg.trg=Stop trg.type=Treasure trg.cnt=1");
        // Needs neither queue: u23 is not among the shuffled kinds, and its corner is flat and was
        // never handed out.
        if (dice.Next(4) == 0) text.AppendLine($"foe u{Kinds - 1} 0,0");
        Some(0, 4, () => $"lay {Any(Traps)} {Any(free)}");
        if (dice.Next(3) == 0)
        {
            text.AppendLine($"gate {Any(free)} interval={dice.Next(1, 6)} spawn_max={dice.Next(1, 4)} is_spawn_at_start={dice.Next(2)}");
            // A gate gets at least one unit to send. This way out also means that a battle has
            // either a gate or the events below.
            Some(1, 2, () => "comes " + kinds.Dequeue());
            return text.ToString();
        }
        Some(0, 2, () => $"happens ev_type=USE_SKILL skill={Any(["STRIKE", "STORMY", "STORMY,SOOTHE", "SOOTHE,STORMY", "TURNED,STORMY"])} su_tag={Any(Sides)} st_tag=starter type=DamageCount ct_tag={Any(Sides)} count={dice.Next(1, 9)}");
        Some(0, 1, () => $"happens ev_type=UNIT_KILL st_tag=starter type=DeadUnit ct_tag={Any(Sides)} count={dice.Next(1, 4)}");
        return text.ToString();

        string Any(IReadOnlyList<string> words) => words[dice.Next(words.Count)];

        // Both bounds are included, so 0 and 2 give none, one or two lines. The line is built anew
        // each time, with draws of its own.
        void Some(int least, int most, Func<string> line)
        {
            for (int i = dice.Next(least, most + 1); i > 0; i--) text.AppendLine(line());
        }
    }
}
