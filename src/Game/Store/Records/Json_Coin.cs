/*
 * Carries three raw coin counts, kept apart as free, paid and com.
 */
namespace VIDA;

[Wire]
public partial class Json_Coin
{
    public int free;
    public int paid;
    public int com;
}
