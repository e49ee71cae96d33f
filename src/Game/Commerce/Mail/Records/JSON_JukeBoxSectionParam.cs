/*
 * Carries the iname and title of one jukebox section.
 */
namespace VIDA;

[Wire]
public partial class JSON_JukeBoxSectionParam
{
    public string iname;
    public string title;
}
