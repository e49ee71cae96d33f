namespace VIDA;

/// <summary>A place for one thing: a unit, an item, a card. It looks different when it is empty, filled or locked, and tells when it is tapped.</summary>
public class GenericSlot : Component
{
    /// <summary>Called with the slot, and whether it can be used.</summary>
    public SelectEvent? OnSelect;
    public Graphic? MainGraphic;
    public Image? BGImage;
    public Sprite? EmptyBG;
    public Sprite? NonEmptyBG;
    public VIDA_Button? SelectButton;

    public delegate void SelectEvent(GenericSlot slot, bool interactable);

    public void SetSlotData<T>(T data)
    {
        DataSource.Bind(GameObject, data);
        bool isFilled = data is not null;
        if (BGImage) BGImage!.Sprite = isFilled ? NonEmptyBG : EmptyBG;
        Show(GenericSlotFlags.VisibleFlags.Empty, !isFilled);
        Show(GenericSlotFlags.VisibleFlags.NonEmpty, isFilled);
        GameParameter.UpdateAll(GameObject);
    }

    public void SetLocked(bool locked)
    {
        Show(GenericSlotFlags.VisibleFlags.Locked, locked);
        if (SelectButton) SelectButton!.Interactable = !locked;
    }

    public void SetMainColor(Color color)
    {
        if (MainGraphic) MainGraphic!.Color = color;
    }

    protected override void Awake()
    {
        if (SelectButton) SelectButton!.AddListener(OnButtonClick);
    }

    private void OnButtonClick(VIDA_Button button)
    {
        if (button.Interactable) OnSelect?.Invoke(this, button.IsInteractable());
    }

    /// <summary>Slots inside this one look after their own parts.</summary>
    private void Show(GenericSlotFlags.VisibleFlags state, bool visible)
    {
        foreach (var part in this.AllInChildren<GenericSlotFlags>(inactive: true))
            if ((part.Flags & state) != 0 && part.InParents<GenericSlot>(inactive: true) == this) part.GameObject.SetActive(visible);
    }
}

/// <summary>Shows a part of a slot only while the slot is in some states.</summary>
public class GenericSlotFlags : Component
{
    public VisibleFlags Flags;

    [Flags]
    public enum VisibleFlags
    {
        Empty = 1,
        NonEmpty = 2,
        Locked = 4,
    }
}
