namespace VIDA;

/// <summary>When quests stop repeating, as the player ticked it.</summary>
public partial class AutoRepeatQuestToggleCheckData
{
    public bool IsInitialized { get; private set; }
    public bool IsFullBox { get; private set; }
    public bool IsDrip { get; private set; }
    public bool IsPush { get; private set; }

    public void Setup(bool isFullBox, bool isDrip, bool isPush)
    {
        IsFullBox = isFullBox;
        IsDrip = isDrip;
        IsPush = isPush;
        IsInitialized = true;
    }
}
