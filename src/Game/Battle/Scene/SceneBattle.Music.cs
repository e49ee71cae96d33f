/*
 * Picks the battle's music: a track named by an event goes before the map's own, yet UpdateBGM
 * stops the music whenever the map names none.
 */
namespace VIDA;

public partial class SceneBattle
{
    public void PlayBGM()
    {
        if (string.IsNullOrEmpty(EventPlayBgmID)) MySound.Instance.PlayBGM(Core.CurrentMap!.BGMName, null, false);
        else MySound.Instance.PlayBGM(EventPlayBgmID, null, EventAction.IsUnManagedAssets(EventPlayBgmID, isBGM: true));
    }

    public void StopBGM() => MySound.Instance.StopBGM();

    public void UpdateBGM()
    {
        if (string.IsNullOrEmpty(Core.CurrentMap?.BGMName)) StopBGM();
        else PlayBGM();
    }
}
