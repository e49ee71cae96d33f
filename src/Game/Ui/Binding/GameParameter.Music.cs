/*
 * Fills the jukebox rows of the value table, each read from the JukeBoxParam or
 * JukeBoxSectionParam bound to the parameter.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// The pieces of the jukebox.
public partial class GameParameter
{
    private static void AddMusic(ValueTable t)
    {
        t.Text(JUKEBOX_TITLE, static p => p.Bound<JukeBoxParam>()?.Title);
        t.Text(JUKEBOX_TITLE_EN, static p => p.Bound<JukeBoxParam>()?.TitleEn);
        t.Text(JUKEBOX_SITUATION, static p => p.Bound<JukeBoxParam>()?.Situation);
        // The var pattern matches null too, so with nothing bound the result stays null and does
        // not turn into the "none" text.
        t.Text(JUKEBOX_COMPOSER, static p => p.Bound<JukeBoxParam>()?.Composer is var name && name == "" ? LocalizedText.Get("sys.JUKE_BOX_COMPOSER_NONE") : name);
        t.Text(JUKEBOX_SECTION, static p => p.Bound<JukeBoxSectionParam>()?.Title);
    }
}
