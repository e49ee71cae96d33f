/*
 * Numbers the guild search filters from 1; Max is one past the last.
 */
namespace VIDA;

public enum eGuildSearchFilterTypes
{
    None = 0,
    Policy = 1,
    PortMemberCount = 2,
    PortShopLv = 3,
    Max = 4,
}
