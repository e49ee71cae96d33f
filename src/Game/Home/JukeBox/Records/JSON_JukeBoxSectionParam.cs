/*
 * Holds a section's iname and its title, which is marked as Words.
 */
namespace VIDA;

[Wire]
public partial class JSON_JukeBoxSectionParam
{
    public string iname;
    [Words] public string title;
}
