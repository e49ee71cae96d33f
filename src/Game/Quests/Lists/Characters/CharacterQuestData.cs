/*
 * Joins a unit, or a pair, with the player's own copies of them and works out how far their quests
 * have come. The owned units are looked up once, at construction, while Quests asks
 * CharacterQuestList anew at each read. Status stays New until UpdateStatus runs, so that must
 * come before anything filters or draws the entry, as CharacterQuestEntry does from the entry
 * bound to it.
 */
namespace VIDA;

/// <summary>A unit, or two who learn something together, and how far their own quests have come.</summary>
public class CharacterQuestData(UnitParam first, UnitParam? second = null)
{
    public readonly UnitParam unitParam1 = first;
    public readonly UnitParam? unitParam2 = second;
    public readonly UnitData? unitData1 = Owned(first), unitData2 = Owned(second);

    public enum EStatus
    {
        New = 0,
        Challenged = 1,
        Lock = 2,
        Complete = 3,
    }

    public enum EType
    {
        Chara = 0,
        Collabo = 1,
    }

    public EType questType => unitParam2 is null ? EType.Chara : EType.Collabo;
    public EStatus Status { get; private set; }
    public bool HasUnit => unitData1 is not null;
    public bool HasPairUnit => HasUnit && unitData2 is not null;
    public bool IsLock => Status == EStatus.Lock;

    /// <summary>Each quest, and whether it can be played.</summary>
    public List<(QuestParam Quest, bool IsAvailable)> Quests => questType == EType.Collabo
        ? HasPairUnit ? CharacterQuestList.GetCollaboSkillQuests(unitData1!, unitData2!) : []
        : HasUnit ? CharacterQuestList.GetCharacterQuests(unitData1!) : [];

    public CollaboSkillParam.Pair? GetPairUnit() => HasPairUnit ? new(unitParam1, unitParam2!) : null;

    public void UpdateStatus()
    {
        var quests = Quests;
        // The order decides. Lock comes first because a missing unit has an empty quest list,
        // which TrueForAll would call Complete. One cleared quest and one new one give New if the
        // new one can be played, else Challenged.
        Status = (questType == EType.Collabo ? !HasPairUnit : unitData1?.IsOpenCharacterQuest() != true) ? EStatus.Lock
            : quests.Exists(static entry => entry is { Quest.state: QuestStates.New, IsAvailable: true }) ? EStatus.New
            : quests.TrueForAll(static entry => entry.Quest.state == QuestStates.Cleared) ? EStatus.Complete
            : EStatus.Challenged;
    }

    private static UnitData? Owned(UnitParam? unit) => unit is null ? null : GameManager.Instance.Player.FindUnitDataByUnitID(unit.iname);
}

/// <summary>Shows an entry of the list of characters.</summary>
public class CharacterQuestEntry : Component, IGameParameter
{
    public Label? Name, Progress;

    /// <summary>Shows while the page beside the list is about this entry.</summary>
    public GameObject? Chosen;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<CharacterQuestData>(GameObject, null) is not { } data) return;
        // A missing second unit is dropped, so that a single name gets no ampersand.
        UnitParam[] units = [.. new[] { data.unitParam1, data.unitParam2 }.OfType<UnitParam>()];
        GameUtility.SetText(Name, string.Join(" & ", units.Select(static unit => unit.name)));
        // A locked character the player owns is told the stars it needs; a unit not owned, or a
        // pair with one missing, gets the other message.
        GameUtility.SetText(Progress,
            !data.IsLock ? LocalizedText.Get("sys.TALES_TOLD", data.Quests.Count(static entry => entry.Quest.state == QuestStates.Cleared), data.Quests.Count)
            : data is { HasUnit: true, questType: CharacterQuestData.EType.Chara } ? LocalizedText.Get("sys.TALES_NEED_STARS", UnitParam.MASTER_QUEST_RARITY)
            : LocalizedText.Get("sys.TALES_NOT_IN_CREW"));
    }
}
