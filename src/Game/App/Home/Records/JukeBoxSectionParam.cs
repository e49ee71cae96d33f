/*
 * Names one jukebox section by its Iname and its title.
 */
namespace VIDA;

[Wire]
public partial class JukeBoxSectionParam
{
    public string Title { get; }
    public string Iname { get; }
}
