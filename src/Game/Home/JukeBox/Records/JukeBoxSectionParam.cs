/*
 * Holds a section's title and iname, which other classes can read but not set.
 */
namespace VIDA;

[Wire]
public partial class JukeBoxSectionParam
{
    public string Title { get; private set; }
    public string Iname { get; private set; }
}
