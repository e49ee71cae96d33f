/*
 * Steps through the pairs of owner and skin in GlobalVars.PreviewSkinList and shows each on a
 * model. PIN_SETUP and the arrow buttons lead to Turn, which moves the shared index, names the
 * files to the download node and fires PIN_DOWNLOAD_ASSET. The graph answers with
 * PIN_RESUME_SETUP, on which Dress shows the pair, or with PIN_ABORT_SETUP, which closes the
 * window. List and index must be set before setup, and are reset when the window is destroyed.
 */
namespace VIDA;

/// <summary>
/// Clothes on those whom they fit, before they are bought: <see cref="GlobalVars.PreviewSkinList"/>, one after the other. The graph first
/// fetches what isn't here of them.
/// </summary>
[Pin(PIN_SETUP, "Setup", PinTypes.Input)]
[Pin(PIN_RESUME_SETUP, "Resume Setup", PinTypes.Input)]
[Pin(PIN_ABORT_SETUP, "Abort Setup", PinTypes.Input)]
[Pin(PIN_DOWNLOAD_ASSET, "Download Asset", PinTypes.Output)]
public class UnitSkinPreview : UnitModelViewer
{
    public const string PATH = "UI/UnitSkinPreview";
    public const int PIN_SETUP = 0, PIN_RESUME_SETUP = 2, PIN_ABORT_SETUP = 3, PIN_DOWNLOAD_ASSET = 21;

    public VIDA_Button prevButton, nextButton;
    public Label WearerText;

    private static (UnitParam Owner, ArtifactParam Skin) Selected => GlobalVars.PreviewSkinList[GlobalVars.SelectedSkinForPreview];

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_SETUP: Turn(0); break;
            case PIN_RESUME_SETUP: Dress(); break;
            case PIN_ABORT_SETUP: Close(); break;
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(prevButton, () => Turn(-1));
        Bind(nextButton, () => Turn(1));
    }

    protected override void OnDestroy()
    {
        GlobalVars.PreviewSkinList = [];
        GlobalVars.SelectedSkinForPreview = -1;
    }

    private void Turn(int by)
    {
        int count = GlobalVars.PreviewSkinList.Count;
        foreach (var button in new[] { prevButton, nextButton }) button.GameObject.SetActive(count > 1);
        if (count == 0) return;
        // Adding count keeps the left end from going negative: from 0 in a list of 3, a step back
        // gives (0 - 1 + 3) % 3 = 2. Setup passes 0, so the index chosen beforehand stays.
        GlobalVars.SelectedSkinForPreview = (GlobalVars.SelectedSkinForPreview + by + count) % count;
        if (this.Get<FlowNode_DownloadAssets>() is { } download)
            (download.DownloadUnits, download.DownloadArtifacts) = ([Selected.Owner.iname], [Selected.Skin.iname]);
        // Both arrows stay locked until Dress has run, so the index can't move on while the
        // selected pair is being fetched.
        prevButton.Interactable = nextButton.Interactable = false;
        Fire(PIN_DOWNLOAD_ASSET);
    }

    // Only a copy puts them on, so nobody has to be given back what he wore.
    private void Dress()
    {
        var (owner, skin) = Selected;
        var dressed = new UnitData();
        dressed.Setup(Player.FindUnitDataByUnitID(owner.iname) ?? UnitData.CreateUnitDataForDisplay(owner)!);
        // Each job gets the skin, so it shows whichever job the unit is set to.
        for (int job = 0; job < dressed.JobCount; job++) dressed.SetJobSkin(skin.iname, job, is_need_check: false);
        GameUtility.SetText(WearerText, LocalizedText.Get("sys.SKIN_ON", skin.name, owner.name));
        Refresh(dressed);
        prevButton.Interactable = nextButton.Interactable = true;
    }
}
