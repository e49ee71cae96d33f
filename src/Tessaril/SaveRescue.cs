using System.Data.Common;
using Server;
using VIDA;

namespace Tessaril;

/// <summary>Asks what is to become of a damaged save, before there is any scene. The damaged file itself is always kept.</summary>
internal static class SaveRescue
{
    /// <param name="again">Opens the game once the save is in order.</param>
    public static void Ask(DamagedSaveException damage, Action again)
    {
        var touch = new GameObject("Touch", typeof(VIDA_TouchInputModule));
        string trouble = Notice.Words(damage.IsGone ? "SAVE_GONE" : "SAVE_DAMAGED");
        string hope = damage.CopyMade is { } made ? Notice.Words("SAVE_COPY", made.ToString("d MMM HH:mm", GameUtility.CultureSetting)) : Notice.Words("SAVE_NO_COPY");
        string promise = damage.IsGone ? "" : " " + Notice.Words("SAVE_KEPT", Paths.Persistent);
        var window = EmbedSystemMessageEx.Create($"{trouble} {hope}{promise}");
        if (window is null)
        {
            Notice.ShowUnopened(damage);
            return;
        }
        if (damage.CopyMade is not null) window.AddButton(Notice.Words("SAVE_TAKE_COPY"), true, _ => Mend(damage.TakeCopy));
        window.AddCancelButton(Notice.Words("SAVE_BEGIN_ANEW"), true, _ => Mend(damage.BeginAnew));
        window.AddCancelButton(Notice.Words("QUIT"), true, static _ => Application.Quit(), isBackKey: true);

        void Mend(Action work)
        {
            Objects.Destroy(touch); // the game brings its own
            try
            {
                work();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
            {
                Notice.ShowUnopened(e);
                return;
            }
            again();
        }
    }
}
