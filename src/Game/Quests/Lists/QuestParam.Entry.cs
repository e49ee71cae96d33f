/*
 * Decides whether the player and his units may enter a quest, and gives the key of the text that
 * says why not. The checks of single units meet in MayEnter, which asks the rules of the game mode
 * first and the quest's own condition after that. A quest carries two conditions, EntryCondition
 * and EntryConditionCh, and the caller picks one by the method it calls. On success the error is
 * an empty string.
 */
namespace VIDA;

/// <summary>Who may enter a quest.</summary>
public partial class QuestParam
{
    /// <summary>The first who may not come decides the text that says why.</summary>
    public bool IsEntryQuestCondition(IEnumerable<UnitData?> entryUnits, out string error)
    {
        // Set at once, since a party with no units never reaches the check that would fill it.
        error = "";
        if (EntryCondition is { } limits && IsOutside(GameManager.Instance.Player.CalcLevel(), limits.plvmin, limits.plvmax))
        {
            error = "sys.PARTYEDITOR_PLV";
            return false;
        }
        // An empty place in the party is passed over here, while the check of a single unit
        // refuses null.
        foreach (var unit in entryUnits)
            if (unit is not null && !IsEntryQuestCondition(unit, out error)) return false;
        return true;
    }

    public bool IsEntryQuestCondition(UnitData? unit) => IsEntryQuestCondition(unit, out _);
    public bool IsEntryQuestCondition(UnitData? unit, out string error) => MayEnter(unit, EntryCondition, out error);
    public bool IsEntryQuestConditionCh(UnitData? unit, out string error) => MayEnter(unit, EntryConditionCh, out error);

    public bool IsAvailableUnit(UnitData unit) => IsListed(unit, EntryCondition);
    public bool IsAvailableUnitCh(UnitData unit) => IsListed(unit, EntryConditionCh);

    /// <summary>
    /// Character quests keep their limits in EntryConditionCh. Only this method picks by type; the
    /// paired methods above leave the choice to the caller.
    /// </summary>
    public QuestCondParam? GetQuestCondParam() => type == QuestTypes.Character ? EntryConditionCh : EntryCondition;

    public PartyCondType GetPartyCondType()
    {
        // A condition settles it whatever its party_type is; the fixed party is looked at only
        // when there is none.
        if (GetQuestCondParam() is { } condition) return condition.party_type;
        return questParty is { IsFixed: true } ? PartyCondType.Forced : PartyCondType.None;
    }

    public bool IsUnitAllowed(UnitData? unit)
    {
        if (unit is null) return true;
        // The names are split at commas and compared whole, without trimming. A unit without data
        // for its current job isn't held to the list.
        if (!string.IsNullOrEmpty(AllowedJobs) && unit.CurrentJob?.Param is { } job && !AllowedJobs.Split(',').Contains(job.iname)) return false;
        // What is left are the tags asked for that the unit lacks. If MAL and HERO are asked, a
        // male who is no hero leaves HERO over and is refused; no tags at all let everyone pass.
        return (AllowedTags & ~TagsOf(unit.UnitParam)) == 0;
    }

    private static Tags TagsOf(UnitParam unit) => (unit.sex == ESex.Male ? Tags.MAL : 0) | (unit.sex == ESex.Female ? Tags.FEM : 0) | (unit.IsHero ? Tags.HERO : 0);

    private bool MayEnter(UnitData? unit, QuestCondParam? condition, out string error)
    {
        error = "";
        if (unit is null) return false;
        // Must stand before the next step, so that offline neither the guild raid's manager nor
        // the condition is asked.
        if (IsGuildRaid && Network.Mode == Network.EConnectMode.Offline) return true;
        // One mode answers for a unit. A tower unit that isn't dead goes on to the rank match
        // check, and a missing RankMatchManager refuses nobody.
        if ((IsGuildRaid ? GuildRaidManager.Refusal(unit) : IsGvG ? GvGManager.Refusal(unit) : IsWorldRaid ? WorldRaidBossManager.Refusal(unit)
            : IsTower && TowerResuponse.IsDied_PlayerUnit(unit) ? "sys.ERROR_TOWER_DEAD_UNIT"
            : RankMatchManager.Instance?.IsUnitCond(unit) == false ? "sys.PARTY_UNITNOTPOSSIBLE_INPARTY" : null) is { } refusal)
        {
            error = refusal;
            return false;
        }
        if (IsGvG && GvGManager.Instance is not null) return true; // a war has rules of its own
        if (condition is null)
        {
            // A tower is expected to have a condition, so its absence is logged, yet the unit is
            // still let in.
            if (IsTower) DebugUtility.LogError("塔 コンディションが入っていません iname = " + iname);
            return true;
        }
        error = Refusal(unit, condition);
        return error.Length == 0;
    }

    // The key of the text that says what is wrong with a unit, or nothing.
    private static string Refusal(UnitData unit, QuestCondParam limits)
    {
        // The first limit that fails names the text, so the order of these lines decides what the
        // player reads when several fail.
        var about = unit.UnitParam;
        if (!IsListed(unit, limits)) return "sys.PARTYEDITOR_UNIT";
        if (limits.sex != ESex.Unknown && limits.sex != about.sex) return "sys.PARTYEDITOR_SEX";
        // Rarity counts from 0 in the unit and from 1 in the limits: a stored 4 is compared as 5
        // and meets an rmin of 5.
        if (IsOutside(unit.Rarity + 1, limits.rmin, limits.rmax)) return "sys.PARTYEDITOR_RARITY";
        if (IsOutside(about.rare + 1, limits.rmin_ini, limits.rmax_ini)) return "sys.PARTYEDITOR_RARITY_INI";
        if (IsUnfit(about.height, limits.hmin, limits.hmax)) return "sys.PARTYEDITOR_HEIGHT";
        if (IsUnfit(about.weight, limits.wmin, limits.wmax)) return "sys.PARTYEDITOR_WEIGHT";
        // The limit counts only if a 1 stands somewhere in jobset. With 0, 1, 0 the job at index 1
        // passes; index 0 fails, and so does 3, as a place past the end reads as 0.
        if (limits.jobset.Contains(1) && limits.jobset.ElementAtOrDefault(unit.JobIndex) == 0) return "sys.PARTYEDITOR_JOBINDEX";
        if (limits.birth is { Length: > 0 } places && !places.Contains(about.birth)) return "sys.PARTYEDITOR_BIRTH";
        // The element's value is the index, the same numbering that the lines for the player use.
        if (limits.isElemLimit && limits.elem[(int)unit.Element] == 0) return "sys.PARTYEDITOR_ELEM";
        if (limits.job is { } jobs && !HasJob(unit, jobs)) return "sys.PARTYEDITOR_JOB";
        return IsOutside(unit.CalcLevel(), limits.ulvmin, limits.ulvmax) ? "sys.PARTYEDITOR_ULV" : "";
    }

    /// <summary>
    /// No condition, no list or an empty list admits everyone.
    /// </summary>
    private static bool IsListed(UnitData unit, QuestCondParam? condition) => condition?.unit is not { Length: > 0 } units || units.Contains(unit.UnitID);

    // A job counts as the one that it was derived from.
    private static bool HasJob(UnitData unit, string[] jobs) => unit.CurrentJob is { Param: { } job } current &&
        (jobs.Contains(current.JobID) || (!string.IsNullOrEmpty(job.origin) && jobs.Contains(GameManager.Instance.MasterParam.GetJobParam(job.origin).iname)));

    // Limits of 0 or less don't count.
    private static bool IsOutside(int value, int least, int most) => (most > 0 && value > most) || (least > 0 && value < least);

    // Nobody knows the size of a unit that has none, so that no limit admits it.
    private static bool IsUnfit(int size, int least, int most) => IsOutside(size, least, most) || (size == 0 && (least > 0 || most > 0));
}
