/*
 * Writes the unit's values into labels, colours them by comparison between jobs, and shows the
 * differences after a change. BeginStatusChangeCheck must take its snapshot before the change,
 * because SpawnStatusChangeEffects compares against it afterwards. Labels and numbers are paired
 * by position alone. The help tooltips are separate from this and share mTooltip, which holds one
 * at a time.
 */
namespace VIDA;

// The unit's values, and how they change.
public partial class UnitEnhanceV3
{
    /// <summary>In the order of <see cref="StatusTypes"/>. The name of what each lies on chooses its help text.</summary>
    public Label[] StatusSlots = [];
    public Label Param_Renkei;
    public Color DefaultParamColor = Color.White, ParamUpColor, ParamDownColor;
    public Label? ParamUpEffect, ParamDownEffect;
    public Tooltip? Prefab_ParamTooltip;

    private int[] mCurrentDiffStatus = [];
    private Tooltip? mTooltip;

    private IEnumerable<Label> ValueLabels => StatusSlots.Append(Param_Renkei);

    /// <summary>
    /// The combination value comes last, as Param_Renkei does in ValueLabels; a value added to one
    /// must be added to the other at the same place.
    /// </summary>
    private int[] ValuesOf(UnitData unit) => [.. StatusSlots.Select((_, i) => unit.Status[(StatusTypes)i]), unit.GetCombination()];

    /// <summary>While another job is on show, colours compare it with the one that the unit fights with.</summary>
    private void RefreshBasicParameters()
    {
        // Both names start on the same array, so nothing is coloured when the fighting job is on
        // show or is not found.
        int[] shown = ValuesOf(Unit), set = shown;
        int shownIndex = Unit.JobIndex, setIndex = Array.FindIndex(Unit.Jobs!, job => job.UniqueID == mCurrentJobUniqueID);
        if (setIndex >= 0 && setIndex != shownIndex)
        {
            // Values follow the unit's job index, so it is switched just long enough to read them
            // and then put back.
            Unit.SetJobIndex(setIndex);
            set = ValuesOf(Unit);
            Unit.SetJobIndex(shownIndex);
        }
        foreach (var (i, label) in ValueLabels.Index())
        {
            label.Text = Written.Number(shown[i]);
            // A shown 120 against 150 in the fighting job gets ParamDownColor.
            label.Color = shown[i] < set[i] ? ParamDownColor : shown[i] > set[i] ? ParamUpColor : DefaultParamColor;
        }
    }

    private void BeginStatusChangeCheck() => mCurrentDiffStatus = ValuesOf(Unit);

    private void SpawnStatusChangeEffects()
    {
        foreach (var (label, now, before) in ValueLabels.Zip(ValuesOf(Unit), mCurrentDiffStatus))
        {
            // Zip ends with the shortest list, so before the first snapshot, while
            // mCurrentDiffStatus is empty, no effect appears.
            if (now == before || !label.GameObject.ActiveInHierarchy || (now > before ? ParamUpEffect : ParamDownEffect).OrNull() is not { } template) continue;
            var effect = Objects.Copy(template, label.Transform);
            effect.Text = Written.Signed(now - before);
            effect.GameObject.SetActive(true);
        }
        // The new values become the snapshot, so calling this again without a change shows
        // nothing.
        BeginStatusChangeCheck();
    }

    private void AddParamTooltip(GameObject plate)
    {
        var pointer = UIEventListener.Get(plate);
        // The plate's object name is part of the text key: "Atk" asks for "sys.UE_HELP_ATK".
        pointer.onPointerEnter += _ => ShowTooltip(plate.Transform, LocalizedText.Get("sys.UE_HELP_" + plate.Name.ToUpperInvariant()));
        pointer.onPointerExit += _ => CloseTooltip();
    }

    private void ShowTooltip(Transform target, string text)
    {
        CloseTooltip();
        if (!Prefab_ParamTooltip) return;
        var rect = (RectTransform)target;
        Tooltip.SetTooltipPosition(rect, rect.Rect.Center - new Vector2(0, rect.Rect.Height / 2));
        mTooltip = Objects.Copy(Prefab_ParamTooltip!);
        mTooltip.SetTooltipText(text);
        mTooltip.ResetPosition();
    }

    private void CloseTooltip()
    {
        if (mTooltip) mTooltip!.Close();
        mTooltip = null;
    }
}
