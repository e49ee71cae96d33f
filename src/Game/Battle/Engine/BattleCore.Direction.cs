namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Skills are shown in full, not only what they do.</summary>
    public bool IsSkillDirection => IsMultiPlay || IsMultiVersus || mQuestParam is { IsPreCalcResult: true } ||
        !GameManager.Instance.Player.IsAutoRepeatQuestMeasuring && GameUtility.Config_DirectionCut.Value;
}
