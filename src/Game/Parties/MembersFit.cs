namespace VIDA;

/// <summary>Makes a party's members smaller where more of them stand side by side than there is room for, and their cards with them.</summary>
public class MembersFit : UiBehaviour, ILayoutPlace
{
    public RectTransform[] Rows = [];
    public float MostScale = 1;

    public void PlaceX()
    {
        var members = (RectTransform)Transform;
        float scale = Math.Min(MostScale, members.SizeDelta.X / Math.Max(UiLayout.SizesOf(members, 0).Preferred, 1));
        foreach (var row in Rows) row.LocalScale = new(scale, scale, 1);
    }

    public void PlaceY()
    {
    }
}
