namespace VIDA;

/// <summary>A quest that repeats itself.</summary>
public partial class AutoRepeatQuestData
{
    public enum eState
    {
        IDLE = 0,
        AUTO_REPEAT_NOW = 1,
        AUTO_REPEAT_END = 2,
    }

    public eState State => eState.IDLE;

    /// <summary>A battle is being timed, to be repeated later.</summary>
    public bool IsMeasuring => false;

    public void Deserialize(Json_AutoRepeatQuestData json, bool override_drop) => throw new NotImplementedException();
}
