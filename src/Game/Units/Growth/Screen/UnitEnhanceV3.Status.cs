/*
 * Writes the unit's values into their labels, colours them against the job that the unit fights
 * with, shows what a change added or took away and explains a value in a tooltip.
 * BeginStatusChangeCheck has to run before the copy changes, since SpawnStatusChangeEffects
 * measures from the snapshot taken there. Labels, values and snapshot share one order: the status
 * slots first, the combination value last.
 */
namespace VIDA;

// The unit's values, and how they change.
public partial class UnitEnhanceV3
{
    /// <summary>In the order of <see cref="StatusTypes"/>. The name of what each lies on chooses its help text.</summary>
    public Label[] mStatusParamSlots = [];
    public Label Param_Renkei;
    public Color DefaultParamColor = Color.White, ParamUpColor, ParamDownColor;
    public Label? ParamUpEffect, ParamDownEffect;
    public Tooltip? Prefab_ParamTooltip;

    private int[] mCurrentDiffStatus = [];
    private Tooltip? mParamTooltip;

    private IEnumerable<Label> ValueLabels => mStatusParamSlots.Append(Param_Renkei);

    /// <summary>
    /// Slot i reads the status whose enum value is i, so a slot out of place would show another
    /// status under its label.
    /// </summary>
    private int[] ValuesOf(UnitData unit) => [.. mStatusParamSlots.Select((_, i) => unit.Status[(StatusTypes)i]), unit.GetCombination()];

    /// <summary>While another job is on show, colours compare it with the one that the unit fights with.</summary>
    private void RefreshBasicParameters()
    {
        int[] shown = ValuesOf(Unit), set = shown;
        int shownIndex = Unit.JobIndex, setIndex = Array.FindIndex(Unit.Jobs!, job => job.UniqueID == mCurrentJobUniqueID);
        if (setIndex >= 0 && setIndex != shownIndex)
        {
            // Values are read from the copy's current job, so the fighting job is made current for
            // one reading and the shown one is put back at once.
            Unit.SetJobIndex(setIndex);
            set = ValuesOf(Unit);
            Unit.SetJobIndex(shownIndex);
        }
        foreach (var (i, label) in ValueLabels.Index())
        {
            label.Text = Written.Number(shown[i]);
            // With 120 on show and 100 in the fighting job the delta is 20 and the label takes
            // ParamUpColor; without another job to compare with, set is shown itself and the
            // deltas are 0.
            SetParamColor(label, shown[i] - set[i]);
        }
    }

    private void SetParamColor(Label label, int delta) => label.Color = delta < 0 ? ParamDownColor : delta > 0 ? ParamUpColor : DefaultParamColor;

    private void BeginStatusChangeCheck() => mCurrentDiffStatus = ValuesOf(Unit);

    private void SpawnStatusChangeEffects()
    {
        // Zip ends with the shortest sequence, so nothing is spawned while mCurrentDiffStatus is
        // still empty.
        foreach (var (label, now, before) in ValueLabels.Zip(ValuesOf(Unit), mCurrentDiffStatus)) SpawnParamDeltaEffect(label, now - before);
        // The new values become the snapshot, so the same gain is not shown a second time.
        BeginStatusChangeCheck();
    }

    private void SpawnParamDeltaEffect(Label label, int delta)
    {
        if (delta == 0 || !label.GameObject.ActiveInHierarchy || (delta > 0 ? ParamUpEffect : ParamDownEffect).OrNull() is not { } template) return;
        var effect = Objects.Copy(template, label.Transform);
        effect.Text = Written.Signed(delta);
        effect.GameObject.SetActive(true);
    }

    private void AddParamTooltip(GameObject plate)
    {
        var pointer = UIEventListener.Get(plate);
        pointer.onPointerEnter += _ => ShowParamTooltip(plate);
        pointer.onPointerExit += _ => CloseTooltipIfOpened();
    }

    private void ShowParamTooltip(GameObject plate) => ShowTooltip(plate.Transform, LocalizedText.Get("sys.UE_HELP_" + plate.Name.ToUpperInvariant()));

    private void ShowTooltip(Transform target, string text)
    {
        CloseTooltipIfOpened();
        if (!Prefab_ParamTooltip) return;
        var rect = (RectTransform)target;
        Tooltip.SetTooltipPosition(rect, rect.Rect.Center - new Vector2(0, rect.Rect.Height / 2));
        mParamTooltip = Objects.Copy(Prefab_ParamTooltip!);
        mParamTooltip.SetTooltipText(text);
        mParamTooltip.ResetPosition();
        mParamTooltip.Owner = rect;
    }

    private bool CloseTooltipIfOpened()
    {
        bool wasOpen = mParamTooltip;
        if (wasOpen) mParamTooltip!.Close();
        (mParamTooltip, mJobUnlockTooltipIndex) = (null, -1);
        return wasOpen;
    }
}
