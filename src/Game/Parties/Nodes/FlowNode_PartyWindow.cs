/*
 * Hands the node's settings to the PartyWindow2 inside the screen it opens. OnInstanceCreate sets
 * them on a new instance, while OnCreatePinActive reopens the window if there is one already and
 * otherwise leaves the creation to the base. Both paths hide the main area for MultiTower.
 */
namespace VIDA;

/// <summary>Opens the party screen and sets what differs from its template.</summary>
[NodeType("UI/PartyWindow", DefaultNodeColor)]
public class FlowNode_PartyWindow : FlowNode_GUI
{
    public PartyWindow2.EditPartyTypes PartyType;
    public bool ShowQuestInfo = true;
    public bool UseQuest = true;

    /// <summary>An open screen loads its teams again.</summary>
    public bool ForceRefresh;
    /// <summary>
    /// Left at Unchanged, the window keeps the value of its template; the same goes for the other
    /// TriBool fields.
    /// </summary>
    public TriBool BackButton;
    public TriBool ForwardButton;
    public TriBool ShowRaidInfo;
    public TriBool EnableTeamAssign;
    public TriBool IsShowDownloadPopup;

    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        // Inactive children are searched too, since the window may not be switched on yet.
        if (Instance?.InChildren<PartyWindow2>(inactive: true) is not { } window) return;
        (window.PartyType, window.ShowQuestInfo, window.UseQuestInfo) = (PartyType, ShowQuestInfo, UseQuest);
        Set(BackButton, on => window.ShowBackButton = on);
        Set(ForwardButton, on => window.ShowForwardButton = on);
        Set(ShowRaidInfo, on => window.ShowRaidInfo = on);
        Set(EnableTeamAssign, on => window.EnableTeamAssign = on);
        Set(IsShowDownloadPopup, window.SetIsShowDownloadPopup);
        HideMainArea(window);
    }

    protected override void OnCreatePinActive()
    {
        if (Instance?.InChildren<PartyWindow2>(inactive: true) is not { } window)
        {
            base.OnCreatePinActive();
            return;
        }
        HideMainArea(window);
        // The settings aren't applied again here; only ForceRefresh reaches a window that is
        // already open.
        window.Reopen(ForceRefresh);
    }

    /// <summary>
    /// False calls apply with false, True with true, and Unchanged doesn't call it at all.
    /// </summary>
    private static void Set(TriBool value, Action<bool> apply)
    {
        if (value != TriBool.Unchanged) apply(value == TriBool.True);
    }

    private void HideMainArea(PartyWindow2 window)
    {
        if (PartyType == PartyWindow2.EditPartyTypes.MultiTower) GameUtility.SetGameObjectActive(window.MainRect, false);
    }

    public enum TriBool
    {
        Unchanged = 0,
        False = 1,
        True = 2,
    }
}
