namespace VIDA;

/// <summary>A script of actions that a map unit follows. Copies are deep: each unit goes its own way through it.</summary>
public sealed partial class AIActionTable
{
    public List<AIAction> actions = [];

    /// <summary>Starts again after the last action.</summary>
    public int looped;

    public AIActionTable()
    {
    }

    public AIActionTable(JSON_AIActionTable json)
    {
        looped = json.looped;
        foreach (var action in json.actions ?? [])
        {
            actions.Add(new AIAction
            {
                skill = action.skill,
                type = action.type,
                turn = action.turn,
                notBlock = action.notBlock != 0,
                noExecAct = (eAIActionNoExecAct)action.noExecAct,
                nextActIdx = action.nextActIdx,
                nextTurnAct = (eAIActionNextTurnAct)action.nextTurnAct,
                turnActIdx = action.turnActIdx,
                cond = action.cond?.ToCondition(),
            });
        }
    }

    public void Clear()
    {
        actions.Clear();
        looped = 0;
    }

    public void CopyTo(AIActionTable? result)
    {
        if (result is null) return;
        result.actions.Clear();
        result.actions.AddRange(actions.Select(static action => action.Clone()));
        result.looped = looped;
    }
}

public sealed partial class AIAction
{
    public string skill;
    public int type;
    public int turn;
    public bool notBlock;
    public eAIActionNoExecAct noExecAct;
    public int nextActIdx;
    public eAIActionNextTurnAct nextTurnAct;
    public int turnActIdx;
    public SkillLockCondition? cond;

    public AIAction Clone()
    {
        var copy = (AIAction)MemberwiseClone();
        if (cond is null) return copy;
        copy.cond = new SkillLockCondition();
        cond.CopyTo(copy.cond);
        return copy;
    }
}

public sealed partial class AIPatrolTable
{
    public AIPatrolPoint[]? routes;
    public int looped;

    /// <summary>Goes on with the route after it has found its enemies.</summary>
    public int keeped;

    public void Clear() => (routes, looped, keeped) = (null, 0, 0);

    public void CopyTo(AIPatrolTable dst)
    {
        dst.Clear();
        if (routes is not { Length: > 0 }) return;
        dst.routes = [.. routes.Select(static point => new AIPatrolPoint { x = point.x, y = point.y, length = point.length })];
        (dst.looped, dst.keeped) = (looped, keeped);
    }
}

public sealed partial class AIPatrolPoint
{
    public int x;
    public int y;

    /// <summary>The point counts as reached within so many steps.</summary>
    public int length;

    public void CopyTo(AIPatrolPoint dst) => (dst.x, dst.y, dst.length) = (x, y, length);
}
