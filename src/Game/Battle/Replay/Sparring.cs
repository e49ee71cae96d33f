namespace VIDA;

/// <summary>Battles that the machine fights for both sides, many at once, to learn how hard a quest is and what the jobs are worth.</summary>
public static class Sparring
{
    private const int Front = 4, Reserves = 2, AbilitySlots = 5, TowerCrews = 2;

    /// <param name="Actions">Turns of the party, as missions count them.</param>
    /// <param name="Deeds">Each use of a skill by anybody.</param>
    public sealed record Outcome(BattleCore.QuestResult Result, int Turns, int Actions, int Fallen, List<Deed> Deeds, BattleRecording? Recording);

    /// <param name="Job">None for a monster.</param>
    public readonly record struct Deed(string? Job, string Skill, int Damage, int Healing);

    private static MasterParam Master => GameManager.Instance.MasterParam;

    /// <summary>A unit in one of its jobs, without equipment.</summary>
    /// <param name="job">None for its first.</param>
    /// <param name="learned">It knows the abilities of all ranks, and not only of its own.</param>
    public static Json_Unit Recruit(int iid, string iname, string? job, int level, int abilityRank, bool learned = false, int jobRank = 1)
    {
        var unit = Master.GetUnitParam(iname);
        var param = Master.GetJobParam(job ?? Master.GetJobSetParam(unit.jobsets![0])!.job)!;
        var taught = param.ranks.Take(learned ? param.ranks.Length : jobRank + 1).SelectMany(static rank => rank?.learnings ?? []).Where(static name => !string.IsNullOrEmpty(name));
        Json_Ability[] abilities = [.. taught.Prepend(param.fixed_ability).Select((name, i) => new Json_Ability { iid = iid * 10 + i, iname = name, exp = abilityRank - 1 })];
        long[] slots = new long[AbilitySlots];
        foreach (var ability in abilities)
        {
            var kind = Master.GetAbilityParam(ability.iname)!.slot;
            int free = Enumerable.Range(0, AbilitySlots).FirstOrDefault(slot => JobData.ABILITY_SLOT_TYPES[slot] == kind && slots[slot] == 0, -1);
            if (free >= 0) slots[free] = ability.iid;
        }
        int rarity = unit.rare;
        while (rarity < unit.raremax && Master.GetRarityParam(rarity)!.UnitLvCap < level) rarity++; // nobody gets so far otherwise
        return new Json_Unit
        {
            iid = iid, iname = iname, rare = rarity, lv = level, exp = Master.GetUnitLevelExp(level), select = new Json_UnitSelectable { job = iid },
            jobs = [new Json_Job { iid = iid, iname = param.iname, rank = jobRank, abils = abilities, select = new Json_JobSelectable { abils = slots } }],
        };
    }

    /// <summary>
    /// Whom a quest is made for: these units at the quest's level, with half as many ranks of their ability and a job that rose with them, but
    /// without equipment. So players arrive who spend what they find. A tale's heroes take the place of others, an ordeal is for two teams,
    /// some quests are only for people of a land, and into a room each player brings as many as it asks for. It is full, but in a tower, where
    /// two crews are enough and more have it easier.
    /// </summary>
    public static Json_Unit[] PartyFor(QuestParam quest, string[] units, int? level = null)
    {
        int reached = level ?? quest.lv;
        string[] crew = [.. (quest.units.GetList() ?? []).Union(units).Take(units.Length)];
        if (quest.EntryCondition?.birth is { Length: > 0 } lands) crew = [.. Master.GetAllUnits().Where(unit => unit.IsSummon && lands.Contains(unit.birth)).Select(static unit => unit.iname)];
        if (quest.type == QuestTypes.Ordeal) crew = [.. crew.Take(Front), .. crew.Take(Front)];
        if (quest.IsMultiCoopWithTower) crew = [.. Enumerable.Range(0, (quest.IsMultiTower ? TowerCrews : quest.playerNum) * quest.unitNum).Select(i => units[i % units.Length])];
        return [.. crew.Select((iname, i) => Recruit(i + 1, iname, null, reached, AbilityRankAt(reached), jobRank: JobRankAt(reached)))];
    }

    /// <summary>As real crews have them: the third takes brass, which hardly anybody has enough of before level 14.</summary>
    public static int JobRankAt(int level) => level < 3 ? 1 : level < 14 ? 2 : Math.Min(2 + level / 10, 5);

    public static int AbilityRankAt(int level) => (level + 1) / 2;

    /// <summary>One start for each seed. The maps are read now, so call it on the main thread.</summary>
    public static BattleStart[] Starts(QuestParam quest, Func<int, Json_Unit[]> party, int firstSeed, int count)
    {
        var maps = BattleStart.MapsOf(quest, new PlayerSupplies());
        var starts = Enumerable.Range(firstSeed, count).Select(seed => BattleStart.For(quest, party(seed), seed, maps) with { Party = new(Front, Reserves) }).ToArray();
        if (quest.type == QuestTypes.Ordeal) Array.ForEach(starts, FormTeams);
        return quest.IsMultiCoopWithTower ? Array.ConvertAll(starts, start => start with { Seats = [.. start.Units.Select((_, i) => 1 + i / quest.unitNum)] }) : starts;
    }

    // The next team waits until the one before it has fallen.
    private static void FormTeams(BattleStart start)
    {
        var info = start.Record.btlinfo!;
        info.ordeals = [.. info.units!.Chunk(Front).Select(static team => new Json_BtlOrdeal { units = team })];
        info.units = info.ordeals[0].units;
    }

    /// <summary>Fights them on all cores, and answers in their order.</summary>
    public static Outcome[] Fight(BattleStart[] starts)
    {
        _ = GameSettings.Instance; // only this thread may load it
        return [.. starts.AsParallel().AsOrdered().Select(static start => Fight(start))];
    }

    public static Outcome Fight(BattleStart start, bool recorded = false)
    {
        using var run = new BattleRun(start, recorded);
        List<Deed> deeds = [];
        run.Logged += log =>
        {
            if (log is not LogSkill used) return;
            deeds.Add(new Deed(used.self.Job?.JobID, used.skill.SkillID!, used.targets.Sum(static hit => hit.GetTotalHpDamage()), used.targets.Sum(static hit => hit.GetTotalHpHeal())));
            foreach (var hit in used.targets)
                if (hit.defSkill is { } guard) deeds.Add(new Deed(hit.target.Job?.JobID, guard.SkillID!, 0, 0));
        };
        run.FightOut();
        var battle = run.Battle;
        return new Outcome(run.Result, run.Turns, battle.ActionCountTotal, battle.Player.Count(static unit => unit is { IsDead: true, DtuFromUnit: null }), deeds, battle.Recording);
    }
}
