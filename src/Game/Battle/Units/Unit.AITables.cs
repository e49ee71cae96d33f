namespace VIDA;

/// <summary>Where the unit stands in its script and on its patrol.</summary>
public partial class Unit
{
    public bool IsAIActionTable() => (uint)mAIActionIndex < (uint)mAIActionTable.actions.Count;

    /// <summary>The scripted action whose turn has come, or none.</summary>
    public AIAction? GetCurrentAIAction() =>
        IsAIActionTable() && mAIActionTable.actions[mAIActionIndex] is var action && mAIActionTurnCount >= action.turn ? action : null;

    public void NextAIAction()
    {
        if (!IsAIActionTable()) return;
        mAIActionIndex++;
        mAIActionTurnCount = 0;
        if (mAIActionTable.looped != 0) mAIActionIndex %= mAIActionTable.actions.Count;
    }

    /// <summary>Jumps to another action; none when it can't be jumped to.</summary>
    public AIAction? SetAIAction(int index)
    {
        if (!IsAIActionTable() || (uint)index >= (uint)mAIActionTable.actions.Count || index == mAIActionIndex) return null;
        if (mAIActionTable.actions[index] is not { turn: 0 } action) return null;
        (mAIActionIndex, mAIActionTurnCount) = (index, 0);
        return action;
    }

    public bool IsAIPatrolTable() => mAIPatrolTable.routes is { } routes && (uint)mAIPatrolIndex < (uint)routes.Length &&
        (mAIPatrolTable.keeped != 0 || !IsUnitFlag(EUnitFlag.Searched));

    public AIPatrolPoint? GetCurrentPatrolPoint() => IsAIPatrolTable() ? mAIPatrolTable.routes![mAIPatrolIndex] : null;

    public void NextPatrolPoint()
    {
        if (!IsAIPatrolTable()) return;
        mAIPatrolIndex++;
        if (mAIPatrolTable.looped != 0) mAIPatrolIndex %= mAIPatrolTable.routes!.Length;
    }
}
