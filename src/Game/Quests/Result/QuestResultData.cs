namespace VIDA;

/// <summary>A battle's record beside what the player was before it, so that the result screen can count from one to the other.</summary>
public class QuestResultData
{
    public int StartExp;
    public int StartGold;

    /// <summary>Missions that earlier battles had fulfilled, a bit each.</summary>
    public int StartBonusFlags;

    /// <summary>The next story episode of each unit that fought.</summary>
    public Dictionary<long, UnitData.CharacterQuestParam> CharacterQuest = [];
    public Dictionary<long, string> SkillUnlocks = [];

    /// <summary>The battle's own record: what is added to it later shows here too.</summary>
    public BattleCore.Record Record;
    public UnitGetParam? GetUnits;
    public bool IsFirstWin;
    public int ArenaActionCount;
    public Dictionary<long, string> CollaboSkillUnlocks = [];

    public QuestResultData(PlayerData player, int bonusFlags, BattleCore.Record record, List<Unit> units, bool isFirstWin, int arenaActionCount)
    {
        (StartExp, StartGold, StartBonusFlags) = (player.Exp, player.Gold, bonusFlags);
        (Record, IsFirstWin, ArenaActionCount) = (record, isFirstWin, arenaActionCount);
        if (record.items != null) GetUnits = new UnitGetParam([.. record.items.Select(static drop => drop.itemParam).OfType<ItemParam>()]);
        if (units.Count > 1) NoteEpisodes(player, units);
        foreach (var unit in player.Units ?? [])
        {
            SkillUnlocks.Add(unit.UniqueID, unit.UnlockedSkillIds());
            CollaboSkillUnlocks.Add(unit.UniqueID, unit.UnlockedCollaboSkillIds());
        }
    }

    private void NoteEpisodes(PlayerData player, List<Unit> units)
    {
        foreach (var unit in units)
        {
            if (unit is not { Side: EUnitSide.Player, UnitType: EUnitType.Unit, UnitData: { } data }) continue;
            if (player.FindUnitDataByUniqueID(data.UniqueID) is not null && data.GetCurrentCharaEpisodeData() is { } episode)
                CharacterQuest.TryAdd(data.UniqueID, episode);
        }
    }
}
