namespace VIDA;

public static partial class GameUtility
{
    /// <summary>What a unit's own quest asks of it; further conditions are only hinted at.</summary>
    public static string ComposeCharacterQuestMainUnitConditionText(UnitData unit, QuestParam quest)
    {
        string text = LocalizedText.Get("sys.QUEST_CHARACTER_CONDITION", unit.UnitParam.name, Math.Max(1, quest.EntryConditionCh?.ulvmin ?? 0));
        bool more = quest.GetEntryQuestConditionsCh().Count > 1 || unit.GetQuestUnlockConditions(quest) is { Count: > 0 };
        return more ? text + LocalizedText.Get("sys.QUEST_CHARACTER_CONDITION_OTHER") : text;
    }

    /// <summary>The sign of the job that a unit begins with.</summary>
    public static string? ComposeJobIconPath(UnitParam? unit)
    {
        if (unit is null) return null;
        var master = GameManager.Instance.MasterParam;
        return AssetPath.JobIconSmall(unit.jobsets is [var first, ..] && master.GetJobSetParam(first) is { } set ? master.GetJobParam(set.job) : null);
    }
}
