namespace VIDA;

public enum QuestMissionValueType
{
    ValueIsNone = 0,
    ValueIsInt = 1,
    ValueIsString = 2,
    ValueIsEnumName = 3,
    ValueIsStringArray = 4,
    ValueIsKeyAndIntValue = 5,
}

public enum QuestMissionProgressJudgeType
{
    NotSupport = 0,
    GreatorEqual = 1,
    Greator = 2,
    LessEqual = 3,
    Less = 4,
    Equal = 5,
    EqualZero = 6,
}

/// <summary>How the parameter of a kind of mission is written.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class QuestMissionTypeAttribute(QuestMissionValueType valueType) : Attribute
{
    public QuestMissionValueType ValueType { get; } = valueType;
}

/// <summary>How a kind of mission is judged whose progress is carried from battle to battle.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class TowerQuestMissionTypeAttribute(QuestMissionProgressJudgeType progressJudgeType) : Attribute
{
    public QuestMissionProgressJudgeType ProgressJudgeType { get; } = progressJudgeType;
}
