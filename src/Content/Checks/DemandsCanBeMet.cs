namespace Content.Checks;

/// <summary>
/// What a quest, an expedition or a unit's door asks for can be had, and a quest's by the level for which it is made. Whom an area calls by name may go there.
/// <see cref="MasterDataHolds"/> runs it on the tables that it has loaded.
/// </summary>
internal static class DemandsCanBeMet
{
    private static GameManager Hub => GameManager.Instance;
    private static MasterParam Master => Hub.MasterParam;
    private static UnitParam[] Crew => [.. Master.GetAllUnits().Where(static unit => unit is { IsSummon: true, jobsets.Length: > 0 })];

    public static void Run(Report report)
    {
        foreach (string problem in Strengths().Concat(Tales()).Concat(Lands()).Concat(Expeditions()).Concat(Doors())) report.Error("Data/MasterParamSerialized", problem);
    }

    /// <summary>Few have everybody, so two thirds of the crew have to be enough. They come without equipment.</summary>
    private static IEnumerable<string> Strengths()
    {
        foreach (var demand in Hub.CombatPowerQuestParamList ?? [])
        {
            bool ofChapter = demand.QuestInameType == CombatPowerQuestParam.eQuestInameType.Area;
            int level = Hub.Quests.Where(quest => (ofChapter ? quest.ChapterID : quest.iname) == demand.QuestIname).Min(static quest => quest.lv);
            var power = new CombatPowerData();
            power.UpdateCombatPower(Crew.Select(unit => Grown(unit, level)));
            int usual = power.Total(demand.Type) * 2 / 3;
            if (usual < demand.Num) yield return $"{demand.QuestIname} asks for a power of {demand.Num}, and at level {level} a usual crew has {usual}";
        }
    }

    /// <summary>They wait until their hero has enough diamonds.</summary>
    private static IEnumerable<string> Tales() =>
        from unit in Crew
        let rarity = UnitParam.MASTER_QUEST_RARITY - 1
        where unit.rare < rarity
        let reached = Master.GetRarityParam(rarity - 1)!.UnitLvCap
        from tale in Hub.Quests
        where tale.IsCharacterQuest() && tale.ChapterID == unit.iname && tale.lv < reached
        select $"{tale.iname} is for level {tale.lv}, and opens at {reached}";

    private static IEnumerable<string> Lands() =>
        from quest in Hub.Quests
        where quest.EntryCondition?.birth is { Length: > 0 } lands && !Array.Exists(Crew, unit => lands.Contains(unit.birth))
        select $"{quest.iname} lets in nobody";

    private static IEnumerable<string> Expeditions()
    {
        int size = new PartyData(PlayerPartyTypes.Adventure).MAX_UNIT;
        foreach (var row in Tables.Sheet.Read("Expeditions").Rows)
        {
            var conditions = AdventureAreaParam.GetParam(row["iname"])!.QuestInfoList[^1].CondParam;
            var admitted = Array.FindAll(Crew, unit => conditions?.IsUnitCond(Grown(unit, Master.GetRarityParam(unit.raremax)!.UnitLvCap), false) != false);
            if (admitted.Length < size) yield return $"{row["iname"]} admits {admitted.Length}, and a party has {size}";
            foreach (string member in (Master.GetUnitGroup(row["group"])?.units ?? []).Except(admitted.Select(static unit => unit.iname)))
                yield return $"{row["iname"]} calls {member}, and doesn't admit that unit";
        }
    }

    private static IEnumerable<string> Doors() =>
        from unit in Crew
        from door in Master.GetTobiraConditionsForUnit(unit.iname) ?? []
        from demand in door.Value.Select(static condition => condition.CondUnit).OfType<TobiraCondsUnitParam>()
        let asked = demand.IsSelfUnit ? unit : Master.GetUnitParam(demand.UnitIname)
        let most = Master.GetRarityParam(asked.raremax)!
        where demand.Level > most.UnitLvCap || demand.AwakeLevel > most.UnitAwakeLvCap
        select $"the door {door.Key} of {unit.iname} asks for more than {asked.iname} can reach";

    private static UnitData Grown(UnitParam unit, int level)
    {
        var grown = new UnitData();
        grown.Deserialize(Sparring.Recruit(1, unit.iname, null, level, Sparring.AbilityRankAt(level), jobRank: Sparring.JobRankAt(level)));
        return grown;
    }
}
