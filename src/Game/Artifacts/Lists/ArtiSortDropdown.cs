/*
 * Links a pulldown of artifact kinds with the flow graph. An input pin sets the kind to start
 * with, Refresh fills the items and selects it, and a change of selection fires the output pin of
 * that kind. Pins, captions and enum values are tied by their numbers alone.
 */
namespace VIDA;

/// <summary>Chooses the kind of artifact that a list shows. Its pins follow the order of <see cref="ArtifactTypes"/>.</summary>
[Pin(PININPUT_NONE, "Select None", PinTypes.Input)]
[Pin(PININPUT_ARMS, "Select Arms", PinTypes.Input)]
[Pin(PININPUT_ARMOR, "Select Armor", PinTypes.Input)]
[Pin(PININPUT_ACCESSORY, "Select Accessory", PinTypes.Input)]
[Pin(PINOUTPUT_NONE, "Select None", PinTypes.Output)]
[Pin(PINOUTPUT_ARMS, "Select Arms", PinTypes.Output)]
[Pin(PINOUTPUT_ARMOR, "Select Armor", PinTypes.Output)]
[Pin(PINOUTPUT_ACCESSORY, "Select Accessory", PinTypes.Output)]
[Pin(PINOUTPUT_OPEN, "Open", PinTypes.Output)]
[Pin(PINOUTPUT_CLOSE, "Close", PinTypes.Output)]
public class ArtiSortDropdown : Pulldown, IFlowInterface
{
    /// <summary>
    /// The pins must stay consecutive: input 12 less 10 gives kind 2, whose output is 100 + 2 =
    /// 102.
    /// </summary>
    public const int PININPUT_NONE = 10, PININPUT_ARMS = 11, PININPUT_ARMOR = 12, PININPUT_ACCESSORY = 13;
    public const int PINOUTPUT_NONE = 100, PINOUTPUT_ARMS = 101, PINOUTPUT_ARMOR = 102, PINOUTPUT_ACCESSORY = 103, PINOUTPUT_OPEN = 111, PINOUTPUT_CLOSE = 121;

    /// <summary>
    /// The index of a caption becomes the value of its item, so the order must be that of the enum.
    /// </summary>
    private static readonly string[] Captions = ["sys.FILTER_AF_NONE", "sys.FILTER_AF_WEAPON", "sys.FILTER_AF_ARMOR", "sys.FILTER_AF_ACCESSORY"];

    public bool RefreshOnStart = true;

    private ArtifactTypes mInitSelection;

    public void Activated(int pinID)
    {
        // Only remembers the kind. The pulldown shows it at the next Refresh, so the pin must come
        // before Start, or Refresh be called after it.
        if (pinID is >= PININPUT_NONE and <= PININPUT_ACCESSORY) mInitSelection = (ArtifactTypes)(pinID - PININPUT_NONE);
    }

    public void Refresh()
    {
        ClearItems();
        foreach (var (i, caption) in Captions.Index()) AddItem(LocalizedText.Get(caption), i);
        // Set after the items are added, since clearing them comes first and the selection refers
        // to their values.
        Selection = (int)mInitSelection;
    }

    public override void OpenPulldown()
    {
        FlowNode_GameObject.ActivateOutputLinks(this, PINOUTPUT_OPEN);
        base.OpenPulldown();
    }

    public override void ClosePulldown(bool se = true)
    {
        FlowNode_GameObject.ActivateOutputLinks(this, PINOUTPUT_CLOSE);
        base.ClosePulldown(se);
    }

    protected override void Start()
    {
        base.Start();
        OnSelectionChange += SortChanged;
        // When this is off, the list stays unfilled until someone calls Refresh.
        if (RefreshOnStart) Refresh();
    }

    private void SortChanged(int value) => FlowNode_GameObject.ActivateOutputLinks(this, PINOUTPUT_NONE + value);
}
