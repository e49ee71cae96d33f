/*
 * Carries an iname and a level on the wire.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureDataBase
{
    public string iname;
    public int level;
}
