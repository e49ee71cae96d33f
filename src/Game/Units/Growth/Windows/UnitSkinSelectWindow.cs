/*
 * Lists a unit's skins and hands taps and button presses to UnitEnhanceV3. Refresh compares two
 * states: the skin on the unit it is given, which may only be tried on, and the skin on the
 * player's unit of the same UniqueID, which counts as worn. The window itself dresses nobody; it
 * only remembers the tried skin for the decide button.
 */
namespace VIDA;

/// <summary>The clothes that a unit could wear. Any can be tried on; only those that were found can be kept on.</summary>
public class UnitSkinSelectWindow : Component, IUnitPage
{
    public GrowthRow ListItemTemplate;
    public VIDA_Button DecideButton;

    /// <summary>Takes the clothes off in the job on show alone.</summary>
    public VIDA_Button? RemoveButton;

    private ArtifactParam? mPointingSkin;

    public void Refresh(UnitData unit)
    {
        var worn = GameManager.Instance.Player.FindUnitDataByUniqueID(unit.UniqueID)?.GetSelectedSkin(unit.JobIndex);
        var found = unit.GetSelectableSkins().Union(unit.GetEnableConceptCardSkins()).ToList();
        mPointingSkin = unit.GetSelectedSkin();
        // Null stands for the default look and comes first, followed by the skins in reverse
        // order. One with skin_hide set is listed only once it is found.
        ListItemTemplate.Repeat<GrowthRow, ArtifactParam?>([null, .. Enumerable.Reverse(unit.GetAllSkins()).Where(skin => skin.skin_hide == 0 || IsFound(skin))], (row, skin) =>
        {
            row.Show(
                AssetPath.UnitSkinImage(unit.UnitParam, skin, unit.CurrentJobId),
                skin?.name ?? LocalizedText.Get("sys.UNITLIST_SKIN_DEFAULT_NAME", unit.UnitParam.name),
                skin?.Expr ?? LocalizedText.Get("sys.UE_SKIN_DEFAULT_ABOUT"),
                skin == worn ? LocalizedText.Get("sys.UE_SLOT_WORN") : IsFound(skin) ? "" : LocalizedText.Get("sys.UE_SKIN_LOCKED"));
            row.Mark!.SetActive(skin == mPointingSkin);
            row.OnClick(() => UnitEnhanceV3.Instance!.OnSkinSelect(skin));
        });
        // Null counts as found, so the default look can be confirmed whenever a skin is worn.
        DecideButton.Interactable = mPointingSkin != worn && IsFound(mPointingSkin);
        GameUtility.SetGameObjectActive(RemoveButton, worn != null && unit.Jobs!.Count(static job => job.IsActivated) > 1);

        bool IsFound(ArtifactParam? skin) => skin == null || found.Contains(skin);
    }

    protected override void Awake()
    {
        Popup.Bind(DecideButton, () => UnitEnhanceV3.Instance!.OnSkinDecideAll(mPointingSkin));
        Popup.Bind(RemoveButton, () => UnitEnhanceV3.Instance!.OnSkinRemove());
    }
}
