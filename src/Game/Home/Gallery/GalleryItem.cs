namespace VIDA;

/// <summary>Shows the entry of a gallery that is bound to it.</summary>
public class GalleryItem : Component, IGameParameter
{
    public Button? Button;

    /// <summary>Veils what the player never had.</summary>
    public GameObject? UnknownImage;

    /// <summary>By rarity.</summary>
    public ImageArray? Ground;
    public RawImage? Icon;
    public Label? Name, About;

    public void SetAvailable(bool available)
    {
        GameUtility.SetButtonIntaractable(Button, available);
        GameUtility.SetGameObjectActive(UnknownImage, !available);
    }

    public void UpdateValue()
    {
        if (DataSource.FindDataOfClass<GalleryEntry>(GameObject, null) is not { } entry) return;
        Ground.OrNull()?.ImageIndex = entry.Rarity;
        Icon.OrNull()?.RequireComponent<IconLoader>().ResourcePath = entry.Icon;
        GameUtility.SetText(Name, entry.Name);
        GameUtility.SetText(About, entry.About ?? "");
    }
}

/// <summary>Tells more of the entry whose cell was tapped last.</summary>
public class GalleryItemDetailWindow : Component
{
    protected override void Start()
    {
        if ((FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetDataSource<GalleryEntry>("_self") is not { } entry) return;
        DataSource.Bind(GameObject, entry);
        DataSource.Bind(GameObject, entry.Record.GetType(), entry.Record);
        GameParameter.UpdateAll(GameObject);
    }
}
