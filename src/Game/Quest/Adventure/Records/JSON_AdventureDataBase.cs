/*
 * Holds an iname and a level as plain, writable fields.
 */
namespace VIDA;

public partial class JSON_AdventureDataBase
{
    public string iname;
    public int level;
}
