/*
 * Describes one piece of the jukebox. Its Iname is what FlowNode_ReqJukeBoxMylist sends to name
 * the piece. The properties have no setters, but the contents of CondList can still be changed by
 * whoever holds it.
 */
namespace VIDA;

[Wire]
public partial class JukeBoxParam
{
    public string Iname { get; }
    public string Sheet { get; }
    public string Cue { get; }
    public string SectionId { get; }
    public string Title { get; }
    public string TitleEn { get; }
    public string Lyricist { get; }
    public string Composer { get; }
    public string Situation { get; }
    public bool DefaultUnlock { get; }
    public int ExternalLink { get; }
    public int Rate { get; }
    public eUnlockType UnlockType { get; }
    public List<string> CondList { get; }
    public string CondQuest { get; }

    public enum eUnlockType
    {
        QUEST,
        AREA,
    }
}
