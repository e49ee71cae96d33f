/*
 * Numbers the guild roles; SUB_MASTAER comes after MEMBER, so the values do not follow rank.
 */
namespace VIDA;

public partial class GuildMemberData
{
    public enum eRole
    {
        NONE = 0,
        MASTAER = 1,
        MEMBER = 2,
        SUB_MASTAER = 3,
    }
}
