namespace VIDA;

/// <summary>The value that a rune came with, what enhancements have added to it, and how it might have been rolled.</summary>
public class RuneDrawBaseState : Component
{
    public RuneDrawEvoStateOneSetting mOneSetting;
    public Label? mBaseStatusRange;

    /// <summary>The player taps it.</summary>
    public Action? OnSelected { get; set; }

    public static void GetBaseStatusLotteryWidth(RuneData rune, out int min, out int max) =>
        (min, max) = rune.state.base_state.base_lot is { } lottery ? (lottery.lot_min, lottery.lot_max) : (0, 0);

    public void SetDrawParam(BindRuneData entry)
    {
        if (entry.Rune is not { } rune) return;
        BaseStatus? add = null, scale = null, firstAdd = null, firstScale = null;
        rune.CreateBaseStatusFromBaseParam(ref add, ref scale, true);
        rune.CreateBaseStatusFromOnlyBaseParam(ref firstAdd, ref firstScale, true);
        mOneSetting.SetStatus(add, scale, rune.PowerPercentageFromBaseParam());
        var (first, firstPercent, more, morePercent) = (firstAdd ?? new(), firstScale ?? new(), add ?? new(), scale ?? new());
        more.Sub(first);
        morePercent.Sub(firstPercent);
        mOneSetting.mEvoStatusList.SetValues_TotalAndBonus(first, firstPercent, first, firstPercent, more, morePercent, more, morePercent);
        GetBaseStatusLotteryWidth(rune, out int min, out int max);
        GameUtility.SetText(mBaseStatusRange, LocalizedText.Get("sys.RUNE_BASE_STATUS_RANGE", min, max));
    }

    public void SetButtonInteractable(bool interactable) => mOneSetting.Button.Interactable = interactable;

    public void ShowFrame(bool show) => mOneSetting.SetShowFrame(show);

    public void StartGaugeAnim() => mOneSetting.StartGaugeAnim();

    protected override void Awake() => Popup.Bind(mOneSetting.Button, () => OnSelected?.Invoke());
}
