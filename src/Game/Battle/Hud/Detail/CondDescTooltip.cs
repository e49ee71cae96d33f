namespace VIDA;

/// <summary>Explains the condition whose icon it sits on.</summary>
public class CondDescTooltip : HoverTooltip
{
    /// <summary>The icon that says which condition; its own if none is set.</summary>
    public ImageArray? ImageCond;

    protected override void Start()
    {
        base.Start();
        if (!ImageCond) ImageCond = this.Get<ImageArray>();
    }

    protected override string? Describe()
    {
        if (!ImageCond) return null;
        int index = ImageCond!.ImageIndex;
        string name = Text(Unit.StrNameUnitConds, index), desc = Text(Unit.StrDescUnitConds, index);
        var cond = DataSource.FindDataOfClass<CondAttachment>(ImageCond.GameObject, null);
        if (cond is { Condition: EUnitCondition.Slip })
            desc += "\n" + LocalizedText.Get("quest.BUD_COND_DESC_ADD_SLIP", cond.Damage, cond.HealCount);
        else if (cond is { Condition: EUnitCondition.Bomb })
            desc += "\n" + LocalizedText.Get("quest.BUD_COND_DESC_ADD_BOMB", Math.Max(cond.turn, 0), cond.Damage, cond.CostJewel);
        return LocalizedText.Get("quest.BUD_COND_DESC", name, desc);

        static string Text(string[] keys, int index) => (uint)index < (uint)keys.Length ? LocalizedText.Get(keys[index]) : "";
    }
}
