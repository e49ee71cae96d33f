namespace VIDA;

/// <summary>Shows a place of the party large in front and small in the reserve.</summary>
public class PartySlotShape : Component, IGameParameter
{
    public GameObject? Large;
    public GameObject? Small;
    public Vector2 LargeSize;
    public Vector2 SmallSize;

    /// <summary>A part that both forms have, as large as its place in either.</summary>
    public RectTransform? Shared, LargePlace, SmallPlace;

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<PartySlotData>(GameObject, null) is not { } slot) return;
        bool isSmall = slot.Index >= PartySlotIndex.Sub1;
        GameUtility.SetGameObjectActive(Large, !isSmall);
        GameUtility.SetGameObjectActive(Small, isSmall);
        if (Shared && (isSmall ? SmallPlace : LargePlace) is { } place)
        {
            Shared!.SetParent(place, keepWorld: false);
            Shared.AnchorMin = new(0.5f);
            Shared.AnchorMax = new(0.5f);
            Shared.Pivot = new(0.5f);
            Shared.AnchoredPosition = Vector2.Zero;
            Shared.LocalScale = new(place.SizeDelta.X / Shared.SizeDelta.X);
        }
        if (this.Get<LayoutElement>() is not { } element) return;
        var size = isSmall ? SmallSize : LargeSize;
        element.MinWidth = size.X;
        element.PreferredWidth = size.X;
        element.MinHeight = size.Y;
        element.PreferredHeight = size.Y;
    }
}
