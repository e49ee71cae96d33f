namespace VIDA;

/// <summary>A quest, with the signed-in player's progress on it.</summary>
public partial class QuestParam
{
    public string iname;
    public string name;
    public string cond;
    public QuestTypes type;
    public string event_clear;

    public bool IsUnitChange => throw new NotImplementedException();
    public bool IsMultiLeaderSkill => throw new NotImplementedException();
    public bool IsWorldRaid => type == QuestTypes.WorldRaid;
}
