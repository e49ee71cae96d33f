using static VIDA.GallerySettings;

namespace VIDA;

/// <summary>Asks what a gallery is sorted by. Each way of sorting keeps its own direction.</summary>
[Pin(SORT_ORDER_CHANGE, "ソート順の変更", PinTypes.Input, SORT_ORDER_CHANGE)]
[Pin(SAVE_SETTING, "Save Setting", PinTypes.Input, SAVE_SETTING)]
[Pin(SORT_TYPE_CHANGE, "ソート種別の変更", PinTypes.Input, SORT_TYPE_CHANGE)]
[Pin(OUTPUT_CLOSE, "Close", PinTypes.Output, OUTPUT_CLOSE)]
public class GallerySortWindow : Screen
{
    public const int SORT_ORDER_CHANGE = 0, SAVE_SETTING = 1, SORT_TYPE_CHANGE = 2, OUTPUT_CLOSE = 100;

    public Toggle? RarityButton, NameButton, AscButton, DescButton;

    private GallerySettings? mSettings;
    private GallerySettings draft = new();

    private ref bool Ascending => ref draft.sortType == SortType.Rarity ? ref draft.isRarityAscending : ref draft.isNameAscending;

    public override void Activated(int pinID)
    {
        if (mSettings is null) return;
        var pressed = (FlowNode_ButtonEvent.currentValue as SerializeValueList)?.GetUIToggle("toggle");
        switch (pinID)
        {
            case SORT_ORDER_CHANGE when pressed is not null:
                Ascending = pressed == AscButton == pressed.IsOn;
                break;
            case SORT_TYPE_CHANGE when pressed is not null:
                draft.sortType = pressed == RarityButton ? SortType.Rarity : SortType.Name;
                ShowDirection();
                break;
            case SAVE_SETTING:
                (mSettings.sortType, mSettings.isRarityAscending, mSettings.isNameAscending) = (draft.sortType, draft.isRarityAscending, draft.isNameAscending);
                Fire(OUTPUT_CLOSE);
                break;
        }
    }

    protected override void Awake() => mSettings = TakeOver();

    protected override void Start()
    {
        if (mSettings is null) return;
        draft = mSettings.Clone();
        (draft.sortType == SortType.Rarity ? RarityButton : NameButton)!.IsOn = true;
        ShowDirection();
    }

    private void ShowDirection() => (Ascending ? AscButton : DescButton)!.IsOn = true;
}
