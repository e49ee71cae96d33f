/*
 * Plays the introduction of the group chosen in BondTop: its name, its picture and one friend whom
 * the player owns. It then takes the first entry off BondTop's NewOpenBannerIndex.
 */
namespace VIDA;

/// <summary>Introduces friends whose bond has opened since the player was last here.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
public class BondGroupDirectingEffect : GrowthShow
{
    public const string PATH = "UI/Bond/BondOpened";
    public const int PIN_INPUT_INIT = 1;

    public Label Name;
    public RawImage mGroupImg;

    private static BondTop Room => BondTop.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Initialized();
    }

    private void Initialized()
    {
        var group = Room.SelectBondGroup!;
        Name.Text = group.Name;
        mGroupImg.Texture = AssetManager.Load<Texture2D>(AssetPath.BondGroupGB(group.BgImg));
        // True ranks above false, so a friend with all doors open is preferred, else the first one
        // owned is taken. With none owned nobody is placed.
        if (BondTop.MembersOf(group).Select(Player.FindUnitDataByUnitID).OfType<UnitData>().MaxBy(TobiraUtility.IsClearAllTobiraMaster) is { } opener) Stands(opener);
        // Needs at least one waiting entry, as RemoveAt throws on an empty list.
        Room.NewOpenBannerIndex.RemoveAt(0);
    }
}
