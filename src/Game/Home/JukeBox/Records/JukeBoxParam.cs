/*
 * Describes one track: where its sound lies, its section, its unlocking and its link, with the
 * texts to show looked up by Iname.
 */
namespace VIDA;

[Wire]
public partial class JukeBoxParam
{
    public string Iname { get; private set; }
    public string Sheet { get; private set; }
    public string Cue { get; private set; }
    public string SectionId { get; private set; }
    /// <summary>
    /// Looked up anew at each read; an Iname of BGM_0002 asks for BGM_0002_TITLE.
    /// </summary>
    public string Title => GetText("external_jukebox", Iname + "_TITLE");
    public string TitleEn => GetText("external_jukebox", Iname + "_TITLE_EN");
    public string Lyricist => GetText("external_jukebox", Iname + "_LYRICIST");
    public string Composer => GetText("external_jukebox", Iname + "_COMPOSER");
    public string Situation => GetText("external_jukebox", Iname + "_SITUATION");
    public bool DefaultUnlock { get; private set; }
    public int ExternalLink { get; private set; }
    public int Rate { get; private set; }
    public eUnlockType UnlockType { get; private set; }
    /// <summary>
    /// Each read makes a new list, empty if quests is null, so changing it leaves quests alone.
    /// </summary>
    public List<string> CondList => [.. quests ?? []];
    public string CondQuest { get; private set; }

    public enum eUnlockType
    {
        QUEST,
        AREA,
    }
}
