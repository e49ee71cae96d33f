/*
 * Pairs an area's name with a level; only the class itself can set them.
 */
namespace VIDA;

[Wire]
public partial class AdventureDataBase
{
    public string AreaIname { get; private set; }
    public int Level { get; private set; }
}
