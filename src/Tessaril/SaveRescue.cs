using System.Data.Common;
using Server;
using VIDA;

namespace Tessaril;

/// <summary>Asks what is to become of a damaged save, before there is any scene. The damaged file is kept in any case, and so are the good copies of its crew.</summary>
internal static class SaveRescue
{
    /// <param name="again">Opens the game once the save is in order.</param>
    public static void Ask(DamagedSaveException damage, Action again)
    {
        string trouble = Notice.Words(damage.IsGone ? "SAVE_GONE" : "SAVE_DAMAGED");
        string promise = damage.IsGone ? "" : " " + Notice.Words("SAVE_KEPT", Paths.Persistent);
        string anew = Notice.Words("SAVE_NEW_GAME");
        if (damage.CopyMade is not { } made)
        {
            Notice.Ask($"{trouble} {Notice.Words("SAVE_NO_COPY")}{promise}", null, (anew, Begin), Notice.Quit);
            return;
        }
        string hope = Notice.Words("SAVE_COPY", made.ToString("d MMM HH:mm", GameUtility.CultureSetting));
        Notice.Ask($"{trouble} {hope}{promise}", (Notice.Words("SAVE_TAKE_COPY"), () => Mend(damage.TakeCopy)), (anew, AskForSure), Notice.Quit);

        void AskForSure() => Notice.Ask(Notice.Words("SAVE_WITHOUT_CREW", Paths.Persistent), null, (anew, Begin), (Notice.Words("SAVE_BACK"), () => Ask(damage, again)));

        void Begin() => Mend(damage.BeginAnew);

        void Mend(Action work)
        {
            try
            {
                work();
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or DbException)
            {
                Notice.ShowUnopened(e, again);
                return;
            }
            again();
        }
    }
}
