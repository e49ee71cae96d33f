using System.Collections;

namespace VIDA;

/// <summary>Explains the condition whose icon it sits on, while the pointer is there.</summary>
public class CondDescTooltip : Component
{
    private static Tooltip? mTooltip;

    public eDispType DispType;
    public Tooltip? PrefabTooltip;

    /// <summary>The icon that says which condition; its own if none is set.</summary>
    public ImageArray? ImageCond;
    public float PosLeftOffset = 50;
    public float PosRightOffset = 50;
    public float PosUpOffset = 50;

    public enum eDispType
    {
        LEFT = 0,
        RIGHT = 1,
        UP = 2,
    }

    public void ShowTooltip(PointerInfo p)
    {
        if (!PrefabTooltip || mTooltip || !p.Hit.IsValid || Array.Exists(this.AllInParents<CanvasGroup>(), static group => group.Alpha <= 0)) return;
        mTooltip = Objects.Copy(PrefabTooltip!);
        if (ImageCond) mTooltip.SetTooltipText(Describe(ImageCond!));
        mTooltip.EnableDisp = false;
        mTooltip.CloseOnPress = !DeviceInput.Held(0); // a mouse that only passes over ends no press
        StartTask(ResetPosiotion());
    }

    protected override void Start()
    {
        var listener = UIEventListener.Get(this);
        listener.onPointerEnter += ShowTooltip;
        listener.onPointerExit += static _ => mTooltip.OrNull()?.Close();
        if (!ImageCond) ImageCond = this.Get<ImageArray>();
    }

    protected override void OnDisable() => mTooltip.OrNull()?.Close();

    private static string Describe(ImageArray icon)
    {
        int index = icon.ImageIndex;
        string name = Text(Unit.StrNameUnitConds, index), desc = Text(Unit.StrDescUnitConds, index);
        var cond = DataSource.FindDataOfClass<CondAttachment>(icon.GameObject, null);
        if (cond is { Condition: EUnitCondition.Slip })
            desc += "\n" + LocalizedText.Get("quest.BUD_COND_DESC_ADD_SLIP", cond.Damage, cond.HealCount);
        else if (cond is { Condition: EUnitCondition.Bomb })
            desc += "\n" + LocalizedText.Get("quest.BUD_COND_DESC_ADD_BOMB", Math.Max(cond.turn, 0), cond.Damage, cond.CostJewel);
        return LocalizedText.Get("quest.BUD_COND_DESC", name, desc);

        static string Text(string[] keys, int index) => (uint)index < (uint)keys.Length ? LocalizedText.Get(keys[index]) : "";
    }

    // Its size is known only once it has been laid out.
    private IEnumerator ResetPosiotion()
    {
        yield return WaitFor.EndOfFrame;
        if (!mTooltip || Transform is not RectTransform icon) yield break;
        var size = mTooltip!.BodySize;
        Tooltip.SetTooltipPosition(icon, DispType switch
        {
            eDispType.LEFT => new(-(size.X + PosLeftOffset), 0),
            eDispType.RIGHT => new(PosRightOffset, 0),
            _ => new((size.X - icon.Rect.Width) * -0.5f, size.Y + PosUpOffset),
        });
        mTooltip.ResetPosition();
        mTooltip.EnableDisp = true;
    }
}
