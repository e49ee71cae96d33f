/*
 * Keeps the aim, slots, rounds and payments of a reset run, and works out its steps. Load rebuilds
 * the choices from the preferences, leaving out a target stored for another slot and slots stored
 * for another rune; the config window edits them, and Save writes them back. Steps then yields one
 * reset at a time, so the rune has to be up to date before the next is asked for.
 */
namespace VIDA;

/// <summary>What a run of resets aims at and pays with. The player's choices are kept among the preferences.</summary>
public class RuneResetPlan
{
    public const int MIN_COUNT = 1, MAX_COUNT = 99;
    private const string TargetKey = "RUNESETTING.GAUGESELECTOR", SlotsKey = "RUNESETTING.RUNEFORECAST";
    private const string CountKey = "RUNESETTING.RESETCOUNT", PriorityKey = "RUNESETTING.RESETCONFIG";

    public List<RuneLotteryEvoState> Kinds = [];
    public int KindIndex, Value, Rounds = MIN_COUNT;
    public bool IsLimited;
    public readonly SortedSet<int> Slots = [];

    /// <summary>The ways to pay that may be used, the preferred one first.</summary>
    public List<int> Costs = [];

    public RuneLotteryEvoState Kind => Kinds[KindIndex];

    /// <summary>The resets that so many rounds can come to.</summary>
    public int MostSteps => Rounds * Math.Max(Slots.Count, 1);

    public static RuneResetPlan Load(RuneData rune)
    {
        var plan = new RuneResetPlan { Kinds = rune.RuneParam?.RuneEvoStatePack?.RuneEvoStates ?? [] };
        // A target stored for another slot is dropped; int.MaxValue is then clamped by Aim to the
        // first kind's lot_max.
        var target = Read<TargetConfig>(TargetKey) is { } stored && stored.slot == rune.Slot ? stored : new TargetConfig { value = int.MaxValue };
        plan.Aim(target.select_index, target.value);
        if (Read<SlotsConfig>(SlotsKey) is { } slots && slots.iname == rune.iname)
            plan.Slots.UnionWith(slots.isOn.Index().Where(static slot => slot.Item).Select(static slot => slot.Index));
        if (Read<CountConfig>(CountKey) is { } count) (plan.Rounds, plan.IsLimited) = (Math.Clamp(count.num, MIN_COUNT, MAX_COUNT), count.isOnCount && !count.isOnNoLimit);
        // Stored ranks count from 1 and 0 means unused: [2, 0, 1] gives Costs [2, 0], and Save
        // turns that back into [2, 0, 1]. Take leaves out ranks beyond the rune's present ways to
        // pay.
        plan.Costs = [.. (Read<PriorityConfig>(PriorityKey + rune.Rarity)?.priority ?? []).Take(rune.ResetStatusEvoCost?.Length ?? 0).Index()
            .Where(static way => way.Item != 0).OrderBy(static way => way.Item).Select(static way => way.Index)];
        return plan;
    }

    public void Save(RuneData rune)
    {
        Write(TargetKey, new TargetConfig { slot = rune.Slot, select_index = KindIndex, value = Value });
        Write(SlotsKey, new SlotsConfig { iname = rune.iname, isOn = [.. Enumerable.Range(0, rune.GetLengthFromEvoParam()).Select(Slots.Contains)] });
        Write(CountKey, new CountConfig { num = Rounds, isOnNoLimit = !IsLimited, isOnCount = IsLimited });
        Write(PriorityKey + rune.Rarity, new PriorityConfig { priority = [.. (rune.ResetStatusEvoCost ?? []).Select((_, i) => Costs.IndexOf(i) + 1)] });
    }

    /// <param name="kind">Goes round at both ends.</param>
    public void Aim(int kind, int value)
    {
        // With 5 kinds, -1 becomes 4 and 5 becomes 0. Set before Value, whose range belongs to the
        // new Kind; Kinds must not be empty.
        KindIndex = (kind % Kinds.Count + Kinds.Count) % Kinds.Count;
        Value = Math.Clamp(value, Kind.lot_min, Kind.lot_max);
    }

    /// <summary>A value of another kind counts as none.</summary>
    public bool IsAfterParamLower(RuneData rune, int index) =>
        rune.state.evo_state.ElementAtOrDefault(index) is { } now && (now.evo_lot?.type == Kind.type && now.evo_lot.calc == Kind.calc ? now.val : 0) < Value;

    /// <summary>
    /// Gives -1 if none can be paid, which ends the run through HasWork.
    /// </summary>
    public int GetEnoughCostIndex(RuneData rune) => Costs.FirstOrDefault(i => rune.ResetStatusEvoCost?[i]?.IsPlayerAmountEnough() == true, -1);

    public bool HasWork(RuneData rune) => GetEnoughCostIndex(rune) >= 0 && Slots.Any(slot => IsAfterParamLower(rune, slot));

    /// <summary>The resets to make. Each is decided when it is asked for, by what the rune and the purse are then.</summary>
    public IEnumerable<(int Index, int Cost)> Steps(RuneData rune)
    {
        // Without a limit, HasWork alone ends the loop. A round passes over the slots in rising
        // order and skips those that have reached Value; Slots must not change meanwhile, or its
        // enumerator throws.
        for (int round = 0; (!IsLimited || round < Rounds) && HasWork(rune); round++)
        {
            foreach (int slot in Slots)
                if (IsAfterParamLower(rune, slot) && GetEnoughCostIndex(rune) is >= 0 and var cost) yield return (slot, cost);
        }
    }

    /// <summary>
    /// A missing or empty entry gives null, and Load then uses its defaults.
    /// </summary>
    private static T? Read<T>(string key) where T : class, new() => PlayerPrefsUtility.GetString(key) is { Length: > 0 } text ? RecordJson.Read<T>(text) : null;

    private static void Write<T>(string key, T config) where T : class => PlayerPrefsUtility.SetString(key, RecordJson.Write(config));

    public class TargetConfig
    {
        public int slot, select_index, value;
    }

    public class SlotsConfig
    {
        public string? iname;
        public bool[] isOn = [];
    }

    public class CountConfig
    {
        public int num;
        public bool isOnNoLimit, isOnCount;
    }

    public class PriorityConfig
    {
        public int[] priority = [];
    }
}
