namespace VIDA;

/// <summary>One condition of a unit, with the turns that it still lasts.</summary>
public class UnitGaugeCondIcon : Component
{
    public ImageArray? ImageCond;
    public Label? TextTurn;

    public void SetCond(CondAttachment? cond)
    {
        if (cond is null) return;
        int index = Unit.CondIndexOf(cond.Condition);
        if (ImageCond.OrNull() is { } image && index < image.Images.Length) image.ImageIndex = index;
        GameUtility.SetText(TextTurn, Math.Max(cond.turn, 0));
        GameUtility.SetGameObjectActive(TextTurn, cond.Condition != EUnitCondition.Slip);
    }
}
