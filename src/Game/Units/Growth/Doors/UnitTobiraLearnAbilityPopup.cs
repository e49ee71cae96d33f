/*
 * Shows a series of finds one at a time. The Setup overloads turn abilities, leader skills and
 * other unlocks into texts, and all end in the one that takes three strings, which queues a view.
 * The first view appears at once; NextButton brings up each of the others and closes the popup
 * when the queue is empty.
 */
namespace VIDA;

/// <summary>What a unit found behind its doors, one thing after the other.</summary>
public class UnitTobiraLearnAbilityPopup : GrowthShow
{
    public Label mTitleText, mNameText, mDescText;
    public VIDA_Button NextButton;

    private readonly Queue<ViewParam> mViewParams = [];
    /// <summary>
    /// Null only until the first view is shown, which is how Setup tells whether to show a new view
    /// or leave it waiting.
    /// </summary>
    private ViewParam? mCurrentViewParam;

    /// <summary>All that lies behind a door that is wide open.</summary>
    public void Setup(UnitData unit, TobiraParam door)
    {
        // Finds are shown in the order they are queued here: abilities, leader skill, card slot,
        // then equipment.
        var (abilities, lead) = TobiraUtility.LessonsOf(unit, door, justLearnLevel: true);
        foreach (var (ability, old) in abilities) Setup(ability, old);
        if (lead != null) Setup(lead);
        if (door.IsUnlockConceptCardSlot2) Setup(unit);
        if (door.IsUnlockTruthEquipment) SetupTruthEquipment(unit);
    }

    /// <param name="old_ability">The one whose place it takes.</param>
    public void Setup(AbilityData new_ability, AbilityData? old_ability) => Setup(
        old_ability == null ? LocalizedText.Get("sys.TOBIRA_LEARN_NEW_ABILITY_TEXT") : LocalizedText.Get("sys.TOBIRA_LEARN_OVERRIDE_NEW_ABILITY_TEXT", old_ability.AbilityName),
        new_ability.Param!.name, new_ability.Param.expr);

    public void Setup(SkillData skill) => Setup(LocalizedText.Get("sys.TOBIRA_LEARN_NEW_LEADER_SKILL_TEXT"), skill.Name, skill.SkillParam.expr);

    /// <summary>The unit has room for a second card.</summary>
    public void Setup(UnitData unit) => Setup(
        LocalizedText.Get("sys.TOBIRA_MASTER_CONCEPT_CARD_SLOT2_UNLOCK_TEXT"), LocalizedText.Get("sys.TOBIRA_MASTER_CONCEPT_CARD_SLOT2_UNLOCK_TEXT_DESC", unit.UnitParam.name));

    public void SetupTruthEquipment(UnitData unit)
    {
        // A unit without such equipment gets no view at all, rather than an empty one.
        if (unit.UnitParam.TruthEquipmentParam is { } heirloom)
            Setup(LocalizedText.Get("sys.TOBIRA_MASTER_TRUTH_EQUIPMENT_UNLOCK_TEXT"), LocalizedText.Get("sys.TOBIRA_MASTER_TRUTH_EQUIPMENT_UNLOCK_TEXT_DESC", unit.UnitParam.name, heirloom.Name));
    }

    /// <summary>For finds behind many doors at once, which share a view.</summary>
    public void SetupNonDesc(IEnumerable<string> finds) => Setup(LocalizedText.Get("sys.TOBIRA_ALL_OPEN"), string.Join('\n', finds));

    /// <summary>
    /// With three finds, the first is taken from the queue at once and two wait. Two presses of
    /// NextButton show those, and the third closes the popup.
    /// </summary>
    public void Setup(string title, string name, string desc = "")
    {
        mViewParams.Enqueue(new(title, name, desc));
        if (mCurrentViewParam == null) RefreshCurrentViewParam();
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(NextButton, ChangeNextView);
    }

    private void ChangeNextView()
    {
        if (mViewParams.Count > 0) RefreshCurrentViewParam();
        else Close();
    }

    private void RefreshCurrentViewParam()
    {
        // Dequeue throws on an empty queue, so callers make sure there is a view: Setup has just
        // added one, and ChangeNextView checks the count.
        mCurrentViewParam = mViewParams.Dequeue();
        (mTitleText.Text, mNameText.Text, mDescText.Text) = mCurrentViewParam;
    }

    /// <summary>
    /// RefreshCurrentViewParam takes the record apart by position, so the order of title, name and
    /// text must match the labels there.
    /// </summary>
    private sealed record ViewParam(string Title, string Name, string Desc);
}
