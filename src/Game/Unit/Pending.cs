namespace VIDA;

// What units ask of records that are still being written. Whoever brings the real ones deletes them here.

public partial class Unit
{
    private UnitData mUnitData = null!;
    private readonly BaseStatus mMaximumStatus = new();
    private readonly BaseStatus mCurrentStatus = new();
    private EUnitCondition mCurrentCondition = 0;
    private string[]? mTags;

    public UnitData UnitData => mUnitData;
    public UnitParam UnitParam => mUnitData.UnitParam;
    public JobData? Job => mUnitData.CurrentJob;
    public EElement Element => mUnitData.Element;
    public BaseStatus MaximumStatus => mMaximumStatus;

    /// <summary>Its HP and MP are what the unit has left.</summary>
    public BaseStatus CurrentStatus => mCurrentStatus;

    /// <summary>The tags of the unit, then those of its job, each once. They stay when the job changes.</summary>
    public string[] Tags => mTags ??= [.. (UnitParam.tags ?? []).Concat(Job?.Param?.tags ?? []).Distinct()];

    public string[] GetTags() => Tags;

    public bool IsUnitCondition(EUnitCondition condition) => (mCurrentCondition & condition) != 0;

    /// <summary>A frozen unit takes no buffs.</summary>
    public bool IsBuffCondition() => !IsUnitCondition(EUnitCondition.Freeze);
}

public sealed class SkillLockCondition
{
    public void CopyTo(SkillLockCondition dsc) => throw new NotImplementedException();
}

public partial class QuestParam
{
    public string iname;
    public string title;
    public string name;
    public string world;
    public string ChapterID;
    public QuestStates state;
    public QuestCondParam? EntryConditionCh;

    public bool IsAvailable() => throw new NotImplementedException();
    public bool IsEntryQuestConditionCh(UnitData unit, out string error) => throw new NotImplementedException();
}

public enum QuestStates : byte
{
    New = 0,
    Challenged = 1,
    Cleared = 2,
}

public class RentalQuestInfo(string questId, int point)
{
    private QuestParam? mQuest;

    public string QuestId { get; } = questId;

    /// <summary>The favour that unlocks the quest.</summary>
    public int Point { get; } = point;
    public QuestParam? Quest => mQuest ??= string.IsNullOrEmpty(QuestId) ? null : GameManager.GetInstanceIfInitialized()?.FindQuest(QuestId);
}

public partial class GameManager
{
    public ParamDictionary<string, DragonGodParam>? mDragonGodParam;
    public bool IsMultiVersus { get; set; }
    public bool IsRankMatch { get; set; }
    public QuestParam[] Quests => [];

    public QuestParam? FindQuest(string? iname) => Array.Find(Quests, quest => quest.iname == iname);
}

public static class NotifyList
{
    /// <summary>Without a list on the screen, nothing is shown.</summary>
    public static void Push(string text) { }
}

public partial class PlayerData
{
    public Dictionary<eOverWritePartyType, List<PartyOverWrite>>? mPartyOverWriteDatas;
    public List<RuneEnforceGaugeData> mRuneEnforceGauge = [];
    public List<SkinConceptCardData> mSkinConceptCards = [];

    public bool IsQuestCleared(string? iname) => throw new NotImplementedException();
    public bool ItemEntryExists(string? iname) => throw new NotImplementedException();
    public ArtifactData? FindArtifactByUniqueID(long iid) => throw new NotImplementedException();
    public ConceptCardData? FindConceptCardByUniqueID(long iid) => throw new NotImplementedException();
    public RuneData? FindRuneByUniqueID(long iid) => throw new NotImplementedException();
    public bool FindRuneOwner(RuneData? rune, out UnitData? unit) => throw new NotImplementedException();
    public PartyData FindPartyOfType(PlayerPartyTypes type) => throw new NotImplementedException();
}

public static class AdventureManager
{
    /// <summary>Areas without a master record give nothing, and there are no such records yet.</summary>
    public static List<BuffEffectParam> CreateAdvApplyBuffList(List<AdventureDataBase>? entries) => [];
}

public static partial class TobiraUtility
{
    public static bool IsClearAllToboraRecipe(UnitData unit, TobiraParam.Category category, int level) => throw new NotImplementedException();
}
