namespace VIDA;

/// <summary>The tabs of the forge: the player's artifacts, those that can be made, and parting with several at once.</summary>
public class ArtifactRoomTabs : Component
{
    public ArtifactWindow Window;
    public Toggle Owned, Create, Part, CreateOnly;

    /// <summary>What holds the two lists.</summary>
    public GameObject OwnedList, CreateList;

    /// <summary>What stands beside the list: the chosen artifact, or what parting with the selection comes to.</summary>
    public GameObject Chosen, Parting;

    public int MaxSelection = 20;

    protected override void Start()
    {
        foreach (var tab in (Toggle[])[Owned, Create, Part])
        {
            tab.Changed.Add(isOn =>
            {
                if (isOn) Show(tab);
            });
        }
        CreateOnly.Changed.Add(Window.OnKakeraCreateOnlyValueChanged);
        Show(Owned);
    }

    private void Show(Toggle tab)
    {
        OwnedList.SetActive(tab != Create);
        CreateList.SetActive(tab == Create);
        Chosen.SetActive(tab != Part);
        Parting.SetActive(tab == Part);
        var list = Window.ArtifactScrollList!;
        (list.MaxSelection, list.SelectableFavoriteItem) = (tab == Part ? MaxSelection : 0, tab != Part);
        Window.ArtifactList!.ClearSelection();
        list.ClearSelection();
    }
}
