namespace VIDA;

/// <summary>Stamps that players of a battle send each other.</summary>
public class BattleStamp : Component
{
    public SelectEvent? OnSelectItem;
    public RectTransform? ListParent;
    public ListItemEvents? ItemTemplate;
    public Sprite[] Sprites = [];

    /// <summary>What appears on the map, one for each stamp.</summary>
    public GameObject[] StampTemplates = [];

    // Ids of the parts of an item: its picture, and what marks the chosen one.
    public string SpriteObjectID = "", SelectCursorObjectID = "";

    private readonly List<ListItemEvents> mItems = [];
    private int mSelectID;

    public delegate void SelectEvent(Sprite sprite);

    public int SelectStampID => mSelectID;

    public void Refresh()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        if (!ItemTemplate || !ListParent) return;
        for (int i = 0; i < Sprites.Length; i++)
        {
            var item = Objects.Copy(ItemTemplate!, ListParent);
            item.GameObject.SetActive(true);
            item.GameObject.Name = $"{ItemTemplate!.GameObject.Name}:{i}";
            foreach (var part in item.AllInChildren<GameObjectID>(inactive: true))
                if (part.ID == SpriteObjectID) UIUtility.SetSprite(part, Sprites[i]);
            item.OnSelect = OnSelect;
            mItems.Add(item);
        }
        MarkChosen();
    }

    protected override void Start()
    {
        if (ItemTemplate)
        {
            ItemTemplate!.GameObject.SetActive(false);
            if (!ListParent) ListParent = ItemTemplate.Transform.Parent as RectTransform;
        }
        Refresh();
    }

    private void OnSelect(GameObject go)
    {
        mSelectID = mItems.FindIndex(item => item.GameObject == go);
        MarkChosen();
        if (mSelectID >= 0 && mSelectID < Sprites.Length) OnSelectItem?.Invoke(Sprites[mSelectID]);
    }

    private void MarkChosen()
    {
        for (int i = 0; i < mItems.Count; i++)
        {
            foreach (var part in mItems[i].AllInChildren<GameObjectID>(inactive: true))
                if (part.ID == SelectCursorObjectID) part.GameObject.SetActive(i == mSelectID);
        }
    }
}
