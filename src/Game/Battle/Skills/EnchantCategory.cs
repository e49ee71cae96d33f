/*
 * Tells apart the two sides that ElementParam and EnchantParam convert to ParamTypes.
 */
namespace VIDA;

public enum EnchantCategory
{
    Assist,
    Resist,
}
