namespace VIDA;

/// <summary>Counts down to a unit's death.</summary>
public partial class DeathSentenceIcon : Component
{
    public bool IsDeathSentenceCountDownPlaying => throw new NotImplementedException();

    public void Init(Unit unit) => throw new NotImplementedException();
    public void Open() => throw new NotImplementedException();
    public void Close() => throw new NotImplementedException();
    public void Countdown(int count, float seconds) => throw new NotImplementedException();
}
