namespace VIDA;

/// <summary>Clothes on those whom they fit, before they are bought: <see cref="GlobalVars.PreviewSkinList"/>, one after the other.</summary>
public class UnitSkinPreview : UnitModelViewer
{
    public const string PATH = "UI/UnitSkinPreview";

    public VIDA_Button PrevButton, NextButton;
    public Label WearerText;

    protected override void Start()
    {
        Bind(PrevButton, () => Turn(-1));
        Bind(NextButton, () => Turn(1));
        Turn(0);
    }

    protected override void OnDestroy()
    {
        GlobalVars.PreviewSkinList = [];
        GlobalVars.SelectedSkinForPreview = -1;
    }

    // Only a copy puts them on, so nobody has to be given back what he wore.
    private void Turn(int by)
    {
        var all = GlobalVars.PreviewSkinList;
        foreach (var button in new[] { PrevButton, NextButton }) button.GameObject.SetActive(all.Count > 1);
        if (all.Count == 0) return;
        GlobalVars.SelectedSkinForPreview = (GlobalVars.SelectedSkinForPreview + by + all.Count) % all.Count;
        var (owner, skin) = all[GlobalVars.SelectedSkinForPreview];
        var dressed = new UnitData();
        dressed.Setup(Player.FindUnitDataByUnitID(owner.iname) ?? UnitData.CreateUnitDataForDisplay(owner)!);
        for (int job = 0; job < dressed.JobCount; job++) dressed.SetJobSkin(skin.iname, job, is_need_check: false);
        GameUtility.SetText(WearerText, LocalizedText.Get("sys.SKIN_ON", skin.name, owner.name));
        Refresh(dressed);
    }
}
