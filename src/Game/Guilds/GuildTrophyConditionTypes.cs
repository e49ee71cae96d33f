/*
 * Mission data is cast to these values by number, so each must keep its number.
 */
namespace VIDA;

public enum GuildTrophyConditionTypes
{
    none = 0,
    winquest = 1,
    winquest_by_area = 2,
    winquest_by_mode = 3,
    winevent = 4,
    playcolo = 5,
    playmulti = 6,
    guild_attend = 7,
    gvg_btl_exec = 8,
    guildraid_attack = 9,
    playduel = 10,
    adventure_quest_count = 11,
}
