/*
 * Holds two plain numbers, both 0 until they are filled in.
 */
namespace VIDA;

public partial class Json_FreeGacha
{
    public int num;
    public long at;
}
