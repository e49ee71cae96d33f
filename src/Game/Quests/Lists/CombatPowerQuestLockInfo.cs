using Kind = VIDA.CombatPowerQuestParam.eCombatPowerType;

namespace VIDA;

/// <summary>Says how strong the player must be for a locked chapter or quest, and how strong he is.</summary>
[NodeType("UI/CombatPowerQuestLockInfo")]
[Pin(PIN_INPUT_AREA_LOCK, "エリアロック表示", PinTypes.Input, 1)]
[Pin(PIN_INPUT_QUEST_LOCK, "クエストロック表示", PinTypes.Input, 2)]
public class CombatPowerQuestLockInfo : Screen
{
    public const int PIN_INPUT_AREA_LOCK = 1, PIN_INPUT_QUEST_LOCK = 2;

    public Label? TitleText;
    public Label? NeedCombatPowerText;
    public Label? ConditionsText;

    private ChapterParam? mChapter;
    private QuestParam? mQuest;
    private CombatPowerQuestParam? mParam;

    public override void Activated(int pinID)
    {
        if (GameManager.GetInstanceIfInitialized() is not { } game) return;
        switch (pinID)
        {
            case PIN_INPUT_AREA_LOCK:
                mChapter = game.FindArea(GlobalVars.SelectedChapter);
                mParam = CombatPowerQuestParam.GetCombatPowerQuestParamByArea(mChapter?.iname);
                if (mChapter == null || mParam == null) return;
                Show(mChapter.name, mParam);
                GlobalVars.SelectedChapter.Reset();
                break;
            case PIN_INPUT_QUEST_LOCK:
                mQuest = game.FindQuest(GlobalVars.SelectedQuestID);
                mParam = CombatPowerQuestParam.GetCombatPowerQuestParamByQuest(mQuest?.iname);
                if (mQuest == null || mParam == null) return;
                Show(mQuest.name, mParam);
                GlobalVars.SelectedQuestID = null;
                break;
        }
    }

    private void Show(string name, CombatPowerQuestParam param)
    {
        GameUtility.SetText(TitleText, name);
        GameUtility.SetText(NeedCombatPowerText, NeedText(param));
        GameUtility.SetText(ConditionsText, ConditionText(param));
    }

    private static string NeedText(CombatPowerQuestParam param)
    {
        string key = "COMBAT_POWER_INDISPENSABLE";
        if (param.Type is >= Kind.Total and <= Kind.Unit)
        {
            string own = $"{key}_{param.Type.ToString().ToUpperInvariant()}";
            string text = LocalizedText.Get("sys." + own, param.Num);
            if (text != "" && text != own) return text;
        }
        return LocalizedText.Get("sys." + key, param.Num);
    }

    private static string ConditionText(CombatPowerQuestParam param)
    {
        string text = LocalizedText.Get("sys.COMBAT_POWER_CONDITIONS");
        var player = GameManager.Instance.Player;
        if (param.Type is >= Kind.Total and <= Kind.Dark)
            text += LocalizedText.Get("sys.COMBAT_POWER_QUEST_CONDISIONS_TOTAL_" + (param.Type == Kind.Total ? "POWER" : param.Type.ToString().ToUpperInvariant()), player.combatPowerData.Total(param.Type));
        if (param.Type != Kind.Unit) return string.Format(text, 0);

        text += LocalizedText.Get("sys.COMBAT_POWER_QUEST_CONDITIONS_UNIT");
        foreach (string id in param.TargetUnits)
        {
            var owned = player.FindUnitDataByUnitID(id);
            if ((owned?.UnitParam ?? GameManager.Instance.MasterParam.FindUnitParam(id)) is { } unit)
                text += LocalizedText.Get("sys.COMBAT_POWER_QUEST_UNIT_DESC", unit.name, owned?.CalcTotalParameter() ?? 0);
        }
        return string.Format(text, param.CalcTargetUnitsCombatPower());
    }
}
