/*
 * Pairs an area's name with its level, counted from 1.
 */
namespace VIDA;

[Wire]
public partial class AdventureDataBase
{
    public string AreaIname { get; }
    public int Level { get; }
}
