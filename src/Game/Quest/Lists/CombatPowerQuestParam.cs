namespace VIDA;

/// <summary>How strong a party must be before a quest or a chapter opens.</summary>
public partial class CombatPowerQuestParam
{
    public string QuestId { get; set; }
    public string AreaId { get; set; }
    public int Num { get; set; }

    public static CombatPowerQuestParam? GetCombatPowerQuestParamByQuest(string? iname) => Find(param => param.QuestId == iname);
    public static CombatPowerQuestParam? GetCombatPowerQuestParamByArea(string? iname) => Find(param => param.AreaId == iname);

    private static CombatPowerQuestParam? Find(Predicate<CombatPowerQuestParam> suits) => GameManager.Instance.mCombatPowerQuestParam?.Find(suits);
}
