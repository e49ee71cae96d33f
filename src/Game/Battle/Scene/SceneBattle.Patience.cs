namespace VIDA;

// Debug builds tell in which state a battle stands still, so that whoever plays for a test stops right there.
public partial class SceneBattle
{
    /// <summary>No single thing takes so many seconds to show.</summary>
    private const float LongestShow = 60;

    private (string State, BattleLog? Record) mShown;
    private float mShownFor;

    private void NoticeStandstill()
    {
        var shown = (StateName, mBattle?.Logs.Peek);
        // For a player, for what speaks to him, or for another game, whose clock may be behind this one's in a visit.
        bool waits = shown.Peek is null || mEventSequence || mUISignal || IsInState<State_MultiPlaySync>();
        if (shown != mShown || waits) (mShown, mShownFor) = (shown, 0);
        else if ((mShownFor += Clock.Delta) > LongestShow)
        {
            DebugUtility.LogError($"The battle stands still in {shown.StateName}, before {shown.Peek!.GetType().Name}.");
            mShownFor = float.NegativeInfinity;
        }
    }
}
