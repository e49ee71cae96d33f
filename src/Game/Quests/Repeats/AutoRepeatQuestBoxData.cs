/*
 * Computes the box size from the step reached by enlarging plus a separate expansion: a step of
 * 100 with an expansion of 20 gives 120.
 */
namespace VIDA;

/// <summary>How far the box for repeated quests was enlarged.</summary>
public partial class AutoRepeatQuestBoxData
{
    public bool mIsInitialized { get; private set; }
    public int mAddCount { get; private set; }
    public int mExpansionAddCount { get; private set; }

    /// <summary>
    /// Without a step for mAddCount the size is 0, and the expansion isn't counted either.
    /// </summary>
    public int Size => GameManager.Instance.MasterParam.GetAutoRepeatQuestBoxParam(mAddCount) is { } step ? step.Size + mExpansionAddCount : 0;

    public void Setup(int add_count) => (mAddCount, mIsInitialized) = (add_count, true);

    public void SetupExpansion(int add_count) => mExpansionAddCount = add_count;
}
