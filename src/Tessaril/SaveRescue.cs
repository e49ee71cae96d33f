using System.Data.Common;
using System.Globalization;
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
        string hope = damage.CopyMade is { } made
            ? $"There is a good copy of {made.ToString("d MMM HH:mm", CultureInfo.InvariantCulture)}."
            : "There is no copy of it yet.";
        var window = EmbedSystemMessageEx.Create($"Your saved game is damaged. {hope} The damaged file will be kept in\n{Paths.Persistent}");
        if (window is null)
        {
            Notice.ShowUnopened(damage);
            return;
        }
        if (damage.CopyMade is not null) window.AddButton("Take the copy", true, _ => Mend(damage.TakeCopy));
        window.AddCancelButton("Begin anew", true, _ => Mend(damage.BeginAnew));
        window.AddCancelButton("Quit", true, static _ => Application.Quit(), isBackKey: true);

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
