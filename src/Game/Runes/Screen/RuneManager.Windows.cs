namespace VIDA;

// The windows that change a rune, and those that show what came of it.
public partial class RuneManager
{
    public const string PREFAB_PATH_RUNE_ENHANCE_WINDOW = "UI/Rune/RuneEnhanceWindow", PREFAB_PATH_RUNE_ENHANCE_EFFECT = "UI/Rune/RuneEnhanceEffect";
    public const string PREFAB_PATH_RUNE_EVO_WINDOW = "UI/Rune/RuneEvoWindow", PREFAB_PATH_RUNE_EVO_EFFECT = "UI/Rune/RuneEvoEffect";
    public const string PREFAB_PATH_RUNE_RESET_STATUS_WINDOW = "UI/Rune/RuneResetStatusWindow", PREFAB_PATH_RUNE_PARAM_ENH_EFFECT = "UI/Rune/RuneEnhanceStatusEvoEffect";
    public const string PREFAB_PATH_RUNE_DISASSEMBLY_WINDOW = "UI/Rune/RuneDisassemblyWindow", PREFAB_PATH_RUNE_DISASSEMBLY_EFF_WINDOW = "UI/Rune/RuneDisassemblyEffect";

    private RuneEnhanceEffectWindow? mRuneEnhanceEffectWindow;
    private RuneParamEnhEvoEffectWindow? mRuneParamEnhEvoEffectWindow;

    /// <summary>How long enhancements follow each other by themselves.</summary>
    public RuneEnhanceSettings EnhanceSettings { get; } = new();

    public void OpenOnlyRuneEnhanceWindow(BindRuneData rune) => Popup.Open<RuneEnhanceWindow>(PREFAB_PATH_RUNE_ENHANCE_WINDOW, this)?.Setup(this, rune);

    public void OpenOnlyRuneEvoWindow(BindRuneData rune) => Popup.Open<RuneEvoWindow>(PREFAB_PATH_RUNE_EVO_WINDOW, this)?.Setup(this, rune);

    /// <param name="is_enhance_evo">Begins with raising the value at <paramref name="evo_index"/>.</param>
    public void OpenRuneResetStatusWindow(BindRuneData rune, bool is_enhance_evo = false, int evo_index = 0) =>
        Popup.Open<RuneResetStatusWindow>(PREFAB_PATH_RUNE_RESET_STATUS_WINDOW, this)?.Setup(this, rune, is_enhance_evo, evo_index);

    public void OpenDisassembly() => Popup.Open<RuneDisassemblyWindow>(PREFAB_PATH_RUNE_DISASSEMBLY_WINDOW, this)?.OnClosed = RefreshSelectableList;

    public void RefreshRuneEnhanceFinished()
    {
        OpenRuneEnhanceResultWindow(FlowNode_ReqRuneEnhance.BackupRune, FlowNode_ReqRuneEnhance.TargetRune, FlowNode_ReqRuneEnhance.BackupGauge);
        RefreshGrown(FlowNode_ReqRuneEnhance.TargetRune);
    }

    public void RefreshRuneEvoFinished()
    {
        OpenRuneEvoResultWindow(FlowNode_ReqRuneEvo.BackupRune, FlowNode_ReqRuneEvo.TargetRune);
        RefreshGrown(FlowNode_ReqRuneEvo.TargetRune);
    }

    public void RefreshRuneParamEnhFinished()
    {
        OpenRuneParamEnhEvoEffectWindow(FlowNode_ReqRuneParamEnhEvo.BackupRune, FlowNode_ReqRuneParamEnhEvo.TargetRune);
        RefreshGrown(FlowNode_ReqRuneParamEnhEvo.TargetRune);
    }

    /// <summary>Shows the new values of a rune wherever it is to be seen.</summary>
    public void RefreshGrown(BindRuneData rune)
    {
        if (IsRuneOwnerIsCurrentUnit(rune)) RefreshUnit(is_play_equip_effect: false);
        RefreshEquipWindow();
        mRuneSelectableListWindow.Refresh(is_equip: true);
    }

    private void OpenRuneEnhanceResultWindow(BindRuneData before, BindRuneData after, float before_gauge)
    {
        mRuneEnhanceEffectWindow = mRuneEnhanceEffectWindow.OrNull() ?? Popup.Open<RuneEnhanceEffectWindow>(PREFAB_PATH_RUNE_ENHANCE_EFFECT, this);
        mRuneEnhanceEffectWindow.OrNull()?.Setup(this, before, after, before_gauge);
    }

    private void OpenRuneEvoResultWindow(BindRuneData before, BindRuneData after) =>
        Popup.Open<RuneEvoEffectWindow>(PREFAB_PATH_RUNE_EVO_EFFECT, this)?.Setup(before, after);

    private void OpenRuneParamEnhEvoEffectWindow(BindRuneData before, BindRuneData after)
    {
        mRuneParamEnhEvoEffectWindow = mRuneParamEnhEvoEffectWindow.OrNull() ?? Popup.Open<RuneParamEnhEvoEffectWindow>(PREFAB_PATH_RUNE_PARAM_ENH_EFFECT, this);
        mRuneParamEnhEvoEffectWindow.OrNull()?.Setup(this, before, after);
    }
}
