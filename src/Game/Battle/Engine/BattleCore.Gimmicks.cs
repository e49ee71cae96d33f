/*
 * Builds the map's gimmick events from their records and carries them out when they are due.
 * CreateGimmickEvents fills mGimmickEvents, resolving names and tags to units and traps through
 * Collect. UpdateGimmickEventStart then uses skills or kills units, and UpdateGimmickEventTrick
 * removes traps. Both ask CheckEnableGimmickEvent and set IsCompleted, which keeps an event from
 * running twice. After the traps are rebuilt, RelinkTrickGimmickEvents must run, or the events
 * would still hold the old ones.
 */
namespace VIDA;

/// <summary>Maps that answer to what happens on them.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// A word in the tags that stands for whoever sets the event off, known only later, so it is
    /// kept as IsStarter rather than looked up.
    /// </summary>
    private const string Starter = "starter";

    public void CreateGimmickEvents()
    {
        mGimmickEvents.Clear();
        foreach (var record in CurrentMap?.GimmickEvents ?? [])
            if (CreateGimmickEvent(record) is { } made) mGimmickEvents.Add(made);
    }

    /// <summary>Finds the traps of the events again after the list of traps was built anew.</summary>
    public void RelinkTrickGimmickEvents()
    {
        foreach (var made in mGimmickEvents)
        {
            Relink(made.td_targets, made.td_iname, made.td_tag);
            Relink(made.condition.td_targets, made.condition.td_iname, made.condition.td_tag);
        }

        void Relink(List<TrickData> tricks, string? names, string? tags)
        {
            // An event that found no traps when it was made stays without them. Only lists that
            // had some are filled again, by the same names and tags.
            if (tricks.Count == 0) return;
            tricks.Clear();
            GetConditionTrickByTrickID(tricks, names);
            GetConditionTrickByTag(tricks, tags);
        }
    }

    public void GetConditionUnitByUnitID(List<Unit> results, string? names) =>
        Collect(results, mUnits, names, static (unit, name) => unit.UnitParam?.iname == name);

    /// <summary>Appends the units with these names. True when whoever starts the event is one of them.</summary>
    public bool GetConditionUnitByUniqueName(List<Unit> results, string? tags)
    {
        Collect(results, mUnits, tags, CheckMatchUniqueName);
        return Names(tags).Contains(Starter);
    }

    public static void GetConditionTrickByTrickID(List<TrickData> results, string? names) =>
        Collect(results, TrickData.GetEffectAll(), names, static (trick, name) => trick.TrickParam.OriginName == name);

    public static void GetConditionTrickByTag(List<TrickData> results, string? tags) => Collect(results, TrickData.GetEffectAll(), tags, IsMatchTrickTag);

    public static bool IsMatchTrickTag(TrickData trick, string? tag) => !string.IsNullOrEmpty(tag) && trick.Tag == tag;

    /// <summary>Whether the tag means the unit: by its own name, or by one of the words for a whole side.</summary>
    public static bool CheckMatchUniqueName(Unit? unit, string? tag)
    {
        // Tags are compared with the original unit, so a unit that acts in another's place answers
        // to the original's name and side.
        if (string.IsNullOrEmpty(tag) || unit is null || unit.IsUnitFlag(EUnitFlag.UnitTransformed)) return false;
        var origin = DtuFindOrgUnit(unit)!;
        // For a tag that names no side SideNamed gives null, which equals no side, so the name
        // alone decides.
        return tag == origin.UniqueName || SideNamed(tag) == origin.Side;
    }

    private static EUnitSide? SideNamed(string tag) => tag switch
    {
        "pall" => EUnitSide.Player,
        "eall" => EUnitSide.Enemy,
        "nall" => EUnitSide.Neutral,
        _ => null,
    };

    public void UpdateGimmickEventStart()
    {
        // Starters on cells must be noted first, since CheckEnableGimmickEvent refuses an OnGrid
        // event that waits for one.
        GimmickEventOnGrid();
        bool killed;
        // Goes round again after a kill. Each such pass completes at least one event, so the loop
        // comes to an end.
        do
        {
            killed = false;
            foreach (var due in mGimmickEvents.ToArray())
            {
                // Asked at each event's turn rather than up front, because an event earlier in the
                // same pass may have changed the counts.
                if (!CheckEnableGimmickEvent(due)) continue;
                // Whoever is gone doesn't join: it could come back, while another has started the event since.
                if (due is { IsStarter: true, starter: { } starter } && IsOnMap(DtuFindActUnit(starter)) && !due.targets.Contains(starter)) due.targets.Add(starter);
                var targets = OnMap(due.targets);
                // The event stays open when none of its targets is on the map, and is asked again
                // at the next update.
                if (targets.Count == 0) continue;
                if (due.ev_type == eGimmickEventType.USE_SKILL) UseGimmickSkills(due);
                else killed |= KillByGimmick(targets);
                due.IsCompleted = true;
            }
        }
        while (killed); // these deaths may complete other events
    }

    public void UpdateGimmickEventTrick()
    {
        bool fired;
        do
        {
            fired = false;
            foreach (var due in mGimmickEvents.ToArray())
            {
                // Acts on kill events that name traps. Events with units as targets are left to
                // UpdateGimmickEventStart.
                if (due.ev_type != eGimmickEventType.UNIT_KILL || due.td_targets.Count == 0 || !CheckEnableGimmickEvent(due)) continue;
                due.IsCompleted = true; // before the traps go, whose end counts for events too
                // Works on a copy, so the loop holds even if the event's own list changes while
                // traps are removed.
                foreach (var trick in due.td_targets.ToArray()) TrickData.RemoveEffect(trick);
                fired = true;
            }
        }
        while (fired);
    }

    /// <summary>
    /// Returns null, and so no event, when the type is None, a skill event has no skill, or the
    /// users or condition units asked for aren't found.
    /// </summary>
    private GimmickEvent? CreateGimmickEvent(JSON_GimmickEvent json)
    {
        bool skills = json.ev_type == (int)eGimmickEventType.USE_SKILL;
        if (json.type == (int)GimmickEventTriggerType.None || skills && string.IsNullOrEmpty(json.skill)) return null;
        var made = new GimmickEvent { ev_type = (eGimmickEventType)json.ev_type, td_iname = json.st_iname, td_tag = json.st_tag };
        if (skills)
        {
            if (!Find(made.users, json.su_iname, json.su_tag)) return null;
            made.skills.AddRange(json.skill!.Split(','));
        }
        // The same names are looked up among units and traps, as a record doesn't say which it
        // means.
        GetConditionUnitByUnitID(made.targets, json.st_iname);
        made.IsStarter = GetConditionUnitByUniqueName(made.targets, json.st_tag);
        GetConditionTrickByTrickID(made.td_targets, json.st_iname);
        GetConditionTrickByTag(made.td_targets, json.st_tag);

        var condition = made.condition;
        (condition.type, condition.count) = ((GimmickEventTriggerType)json.type, json.count);
        // Pairs the two lists up to the shorter one, and OfType drops cells that don't exist. With
        // x 1, 2, 3 and y 4, 5 the pairs are (1, 4) and (2, 5).
        condition.grids = [.. (json.x ?? []).Zip(json.y ?? [], (x, y) => CurrentMap![x, y]).OfType<Grid>()];
        if (!Find(condition.units, json.cu_iname, json.cu_tag)) return null;
        // The answer is ignored on purpose of the lookups below: finding no unit is no failure
        // here, since the names may mean traps.
        Find(condition.targets, json.ct_iname, json.ct_tag);
        (condition.td_iname, condition.td_tag) = (json.ct_iname, json.ct_tag);
        GetConditionTrickByTrickID(condition.td_targets, json.ct_iname);
        GetConditionTrickByTag(condition.td_targets, json.ct_tag);
        return made;

        // False when somebody was asked for and nobody found.
        bool Find(List<Unit> units, string? names, string? tags)
        {
            GetConditionUnitByUnitID(units, names);
            GetConditionUnitByUniqueName(units, tags);
            return units.Count > 0 || string.IsNullOrEmpty(names) && string.IsNullOrEmpty(tags);
        }
    }

    // Each skill asks anew who still stands: an earlier one may have felled or changed anybody.
    private void UseGimmickSkills(GimmickEvent due)
    {
        // Without users each target uses the skills itself, on itself.
        bool alone = due.users.Count == 0;
        foreach (var one in alone ? due.targets : due.users)
        {
            foreach (string iname in due.skills)
            {
                // Leaves out this user's remaining skills and goes on with the next user.
                if (DtuFindActUnit(one) is not { } user || !IsOnMap(user)) break;
                var skill = user.GetSkillData(iname) ?? NewSkill(iname);
                var log = LogOwnSkill(user, skill);
                log.is_gimmick = true;
                // With a single target the skill is placed on that unit's cell, unless it affects
                // all.
                if (!alone && due.targets.Count == 1 && !skill.IsAllEffect() && DtuFindActUnit(due.targets[0]) is { } only)
                    log.pos = new IntVector2(only.x, only.y);
                foreach (var target in alone ? [user] : OnMap(due.targets)) log.SetSkillTarget(user, target);
                InitProtect(); // nobody steps in, and who did for the skill before is not worn down by this one
                ExecuteSkill(ESkillTiming.Used, log, skill);
            }
        }
    }

    private bool KillByGimmick(List<Unit> targets)
    {
        foreach (var unit in targets)
        {
            // Must be read before the HP is set to 0, or the value from before the kill is lost.
            unit.KeepHp = unit.CurrentStatus.param.hp;
            unit.CurrentStatus.param.hp = 0;
            Dead(null, unit, DeadTypes.Damage);
        }
        return targets.Count > 0;
    }

    /// <summary>
    /// Turns original units into those now acting for them, then drops the missing, dead, not yet
    /// entered and substitutes.
    /// </summary>
    private List<Unit> OnMap(List<Unit> units) => units.ConvertAll(DtuFindActUnit).FindAll(IsOnMap)!;

    private static string[] Names(string? names) => string.IsNullOrEmpty(names) ? [] : names.Split(',');

    /// <summary>
    /// Results come in the order of the names, then of the list. A unit found by both name and tag
    /// is added once, so callers can collect into the same list repeatedly.
    /// </summary>
    private static void Collect<T>(List<T> results, List<T> all, string? names, Func<T, string, bool> matches)
    {
        foreach (string name in Names(names))
            foreach (var one in all)
                if (matches(one, name) && !results.Contains(one)) results.Add(one);
    }
}
