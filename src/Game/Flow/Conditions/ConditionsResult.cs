/*
 * Compares what the player has with what is asked, for gold, items and quests, on a base that the
 * unit requirements share. The constructors read the game's state and hand it to Compare, which
 * sets the flag and both numbers together; reaching the target exactly is enough. Nothing is
 * updated later, so a new check needs a new object.
 */
namespace VIDA;

/// <summary>Whether a requirement is met, and how screens say so. It holds what was true when it was made.</summary>
public abstract class ConditionsResult
{
    protected bool mIsClear;
    protected int mTargetValue;
    protected int mCurrentValue;

    public bool isClear => mIsClear;
    public int targetValue => mTargetValue;
    public int currentValue => mCurrentValue;

    /// <summary>
    /// Stays empty for gold and items, which override only errorText.
    /// </summary>
    public virtual string text => "";
    public virtual string errorText => "";

    /// <summary>
    /// The exact type is compared, so a class derived from the named one would not count.
    /// </summary>
    public bool isConditionsUnitLv => GetType() == typeof(ConditionsResult_UnitLv);
    public bool isConditionsAwake => GetType() == typeof(ConditionsResult_AwakeLv);
    public bool isConditionsJobLv => GetType() == typeof(ConditionsResult_JobLv);
    public bool isConditionsTobiraLv => GetType() == typeof(ConditionsResult_TobiraLv);
    public bool isConditionsQuestClear => GetType() == typeof(ConditionsResult_QuestClear);
    public bool isConditionsTobiraNoConditions => GetType() == typeof(ConditionsResult_TobiraNoConditions);

    /// <summary>Meets a target by a number.</summary>
    protected void Compare(int current, int target) => (mIsClear, mCurrentValue, mTargetValue) = (current >= target, current, target);
}

public class ConditionsResult_HasGold : ConditionsResult
{
    public ConditionsResult_HasGold(int condsNum) => Compare(GameManager.Instance.Player.Gold, condsNum);

    public override string errorText => LocalizedText.Get("sys.GOLD_NOT_ENOUGH");
}

/// <summary>Several kinds of items count together.</summary>
public class ConditionsResult_HasItem : ConditionsResult
{
    public ConditionsResult_HasItem(string iname, int condsNum) : this([iname], condsNum)
    {
    }

    public ConditionsResult_HasItem(string[]? inames, int condsNum)
    {
        // Items the player lacks count as 0: 3 of one and 2 of another meet a target of 5. With no
        // names at all, nothing is compared and the requirement stays unmet.
        if (inames is { Length: > 0 })
            Compare(inames.Sum(iname => GameManager.Instance.Player.FindItemDataByItemID(iname)?.Num ?? 0), condsNum);
    }

    public override string errorText => LocalizedText.Get("sys.ITEM_NOT_ENOUGH");
}

public class ConditionsResult_QuestClear : ConditionsResult
{
    private readonly QuestParam mQuestParam;

    public ConditionsResult_QuestClear(QuestParam questParam)
    {
        mQuestParam = questParam;
        // The states are compared as numbers, so this relies on the order of QuestStates: any
        // value below Cleared is unmet.
        Compare((int)questParam.state, (int)QuestStates.Cleared);
    }

    public override string text => LocalizedText.Get("sys.TOBIRA_CONDITIONS_QUEST_CLEAR", mQuestParam.name);
    public override string errorText => text;
}
