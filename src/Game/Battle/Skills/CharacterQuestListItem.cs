namespace VIDA;

/// <summary>A row of the quests of two units: their faces, and what must be done first.</summary>
public class CharacterQuestListItem : Component
{
    public GameObject? unitIcon1, unitIcon2;
    public Label? conditionText;

    public void SetUp(UnitData? unit1, UnitData? unit2, QuestParam? quest)
    {
        if (unitIcon1) DataSource.Bind(unitIcon1!, unit1);
        if (unitIcon2) DataSource.Bind(unitIcon2!, unit2);
        if (unit1 is null || unit2 is null || !conditionText || quest?.DetectNotClearConditionQuests() is not { Count: > 0 } open) return;
        conditionText!.Text = LocalizedText.Get("sys.COLLABO_SKILL_QUEST_CONDITION", string.Join(",", open.Select(static other => other.name)));
    }
}
