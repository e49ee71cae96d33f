/*
 * Registers the displays of guilds, their members, buildings, roles and badges. The data comes
 * from a bound GuildData, from the outside view in ViewGuildData, or from the player's own guild.
 * Most texts pass through Of, which finds the record and formats its value, and Guild is its short
 * form for GuildData. Either registers two opposite keys from a single test. The private methods
 * at the end settle which bound record counts and which picture stands for a role or a member.
 */
using System.Globalization;
using static VIDA.GuildFacilityParam;
using static VIDA.ParameterTypes;

namespace VIDA;

// Guilds, their members and their buildings.
public partial class GameParameter
{
    private static void AddGuild(ValueTable t)
    {
        Guild(GUILD_NAME, static guild => guild.Name);
        // Returning a string rather than the number keeps the id out of the number formatting that
        // Of applies to int and long.
        Guild(GUILD_ID, static guild => $"{guild.UniqueID}"); // as one types it to find the guild
        Guild(GUILD_BOARD, static guild => GuildCommand.ReplaceNGWord(guild.Board));
        Guild(GUILD_INVITE_MESSAGE, static guild => guild.EntryConditions.Comment);
        Guild(GUILD_MASTER_NAME, static guild => guild.GuildMaster?.Name);
        Guild(GUILD_LEVEL, static guild => guild.GetFacilityData(eFacilityType.BASE_CAMP)?.Level ?? 0);
        Guild(GUILD_CREATEDAT, static guild => Written.Date(TimeManager.FromUnixTime(guild.CreatedAt)));
        // This key and the next differ only in the text used when the guild sets no lowest level.
        Guild(GUILD_CONDITIONS_LEVEL1, static guild => Lowest(guild, "sys.GUILD_ENTRY_CONDITIONS_LV0_LINE"));
        Guild(GUILD_CONDITIONS_LEVEL2, static guild => Lowest(guild, "sys.GUILD_ENTRY_CONDITIONS_LV0"));
        Guild(GUILD_AUTOAPPROVAL, static guild => LocalizedText.Get(guild.EntryConditions.IsAutoApproval ? "sys.GUILD_AUTO_APPROVAL_ON" : "sys.GUILD_AUTO_APPROVAL_OFF"));
        // A policy below 1 means none was chosen and gives no text; so does a filter or condition
        // that cannot be found.
        Guild(GUILD_CONDITIONS_POLICY, static guild => guild.EntryConditions.Policy < 1 ? null :
            GameManager.Instance.MasterParam.FindGuildSearchFilter(eGuildSearchFilterTypes.Policy)?.GetConditionsParam(guild.EntryConditions.Policy)?.name);
        // With both records bound, the count comes from GuildData but the maximum on the next line
        // from the view.
        t.Text(GUILD_MEMBER_COUNT, static p => (p.Bound<GuildData>()?.MemberCount ?? p.GetViewGuild()?.count)?.ToString(CultureInfo.InvariantCulture));
        t.Text(GUILD_MEMBER_COUNTMAX, static p => (p.GetViewGuild()?.max_count ?? p.Bound<GuildData>()?.MemberMax)?.ToString(CultureInfo.InvariantCulture));
        // A bound emblem wins over the emblem of a bound guild, so a single emblem can be shown by
        // itself.
        t.Add(GUILD_EMBLEM, static p => p.Bound<GuildEmblemParam>()?.Image ?? p.Bound<GuildData>()?.Emblem, static (p, name) => GuildManager.ShowEmblem(p.Get<Image>(), name));
        t.Add(GUILD_MASTER_UNIT, static p => p.Bound<GuildData>()?.GuildMaster?.Unit, static (p, unit) => p.ShowFaceOf(unit));
        // PlayerGuild is read only when IsGuildAssign is true; the null-forgiving mark relies on
        // that.
        t.Text(GUILD_SELF_NAME, static _ => Player.Guild?.Name ?? (Player.IsGuildAssign ? Player.PlayerGuild!.Name : null));

        Of<GuildMemberData>(t, GUILD_MEMBER_NAME, static member => member.Name);
        Of<GuildMemberData>(t, GUILD_MEMBER_LEVEL, static member => member.Level);
        Of<GuildMemberData>(t, GUILD_MEMBER_LASTLOGIN, static member => Ago(TimeManager.FromUnixTime(member.LastLogin)));
        foreach (var type in (ParameterTypes[])[GUILD_ROLE_IMAGE, GUILD_MEMBER_FRAMEIMAGE]) t.Add(type, static p => p.Bound<GuildMemberData>(), static (p, member) => p.ShowRole(member.RoleId));
        t.Add(GUILD_ATTEND_STATUS, static p => p.Bound<BindViewGuildMemberData>(), static (p, member) => p.SetImageIndex((int)member.AttendStatus));

        Of<ViewGuildData>(t, GUILD_OTHER_NAME, static guild => guild.name);
        Of<ViewGuildData>(t, GUILD_OTHER_LEVEL, static guild => guild.level);
        Of<ViewGuildData>(t, GUILD_OTHER_MEMBER_COUNT, static guild => guild.count);
        Of<ViewGuildData>(t, GUILD_OTHER_MEMBER_COUNTMAX, static guild => guild.max_count);
        Of<ViewGuildData>(t, GUILD_OTHER_MASTERNAME, static guild => guild.guild_master);
        Of<ViewGuildData>(t, GUILD_OTHER_CREATEDAT, static guild => Written.Date(guild.create_at));
        t.Add(GUILD_OTHER_EMBLEM, static p => GuildManager.GetEmblem(p.GameObject, null, p.GameObject));
        // With no guild bound the test is false, so the OFF key holds.
        Either(GUILD_OTHER_TOGGLE_ON, GUILD_OTHER_TOGGLE_OFF, static p => p.Bound<ViewGuildData>() is { id: > 0 });
        // A player without a guild has a null id, which equals no guild's id, so the NONACTIVE key
        // holds.
        Either(GUILD_OWNGUILD_ACTIVE, GUILD_OWNGUILD_NONACTIVE, static p =>
            DataSource.FindDataOfClassAs<ViewGuildData>(p.GameObject, null) is { } guild && guild.id == Player.Guild?.UniqueID);

        Of<GuildFacilityData>(t, GUILD_FACILITY_LEVEL, static facility => facility.Level);
        Of<GuildFacilityData>(t, GUILD_FACILITY_INVEST_CURRENT, static facility => facility.InvestPoint);
        t.Number(GUILD_FACILITY_INVEST_LIMIT, static p => p.GetFacilityParam()?.DayLimitInvest ?? 0);
        t.Add(GUILD_FACILITY_IMAGE, static p => p.GetFacilityParam()?.image, static (p, name) => p.SetSpriteOfSheet(GuildFacilityData.IMAGE_SHEET, name));
        // The same item can be worth different points in different buildings, so the type is
        // passed along; with no building found it is NONE.
        t.Add(GUILD_FACILITY_ENHANCEPOINT, static p => p.GetItemParam(), static (p, item) => p.SetTextValue(item.GetFacilityPoint(p.GetFacilityParam()?.type ?? eFacilityType.NONE)));
        LevelOf(GUILD_FACILITY_SHOP_LEVEL, eFacilityType.GUILD_SHOP);
        LevelOf(GUILD_FACILITY_BASE_LEVEL, eFacilityType.BASE_CAMP);

        t.When(GUILD_ROLE_MASTER_ACTIVE, static _ => Player.PlayerGuild is { IsGuildMaster: true });
        t.When(GUILD_ROLE_SUBMASTER_ACTIVE, static _ => Player.PlayerGuild is { IsSubGuildMaster: true });
        Either(GUILD_ROLE_MANAGER_ACTIVE, GUILD_ROLE_MANAGER_INACTIVE, static _ => Player.PlayerGuild is { IsLeading: true });
        Either(GUILD_SELF_TOGGLE_ON, GUILD_SELF_TOGGLE_OFF, static _ => Player.IsGuildAssign);
        t.When(GUILD_JOIN, static _ => Player.IsGuildAssign);
        // A missing GuildManager makes the test false and so counts as closed.
        Either(GUILD_GUILDRAIDOPEN, GUILD_GUILDRAIDCLOSE, static _ =>
            GuildManager.Instance is { } manager && GameManager.Instance.GetGuildRaidPeriodParam(manager.AppearsGuildRaidPeriodId) is not null);
        t.When(GUILD_BADGE_ATTEND, static _ => GuildManager.Instance is { AttendStatus: GuildManager.GuildAttendStatus.UNATTENDED });
        t.When(GUILD_BADGE_ROLE_BONUS, static _ => Player is { IsGuildAssign: true, HasGuildReward: true });
        t.When(GUILD_BADGE_TROPHY_REWARD, static _ => Player.GuildTrophyData.HasRewards);
        // The badge also shows, whatever the training status, as long as the training window was
        // never opened.
        t.When(GUILD_TRAINING_FINISH_BADGE, static _ => GuildManager.Instance is { IsTrainingStatus: true } || GuildTrainingWindow.WasNeverOpened);

        void Guild(ParameterTypes type, Func<GuildData, object?> value) => Of(t, type, value);

        // The second key negates the same test, so for the same state one of the two holds and the
        // other does not. A missing record makes the test false and thus satisfies the second key.
        void Either(ParameterTypes yes, ParameterTypes no, Func<GameParameter, bool> holds)
        {
            t.When(yes, holds);
            t.When(no, p => !holds(p));
        }

        // A directly bound building wins over the one looked up in a bound guild. Its type is then
        // checked, so binding a shop to the base level key gives 0 instead of the shop's level.
        void LevelOf(ParameterTypes type, eFacilityType kind) =>
            t.Place(type, p => (p.Bound<GuildFacilityData>() ?? p.Bound<GuildData>()?.GetFacilityData(kind)) is { } facility && facility.Param?.type == kind ? facility.Level : 0);

        // A limit of 10 is put into the title text; 0 or less uses the text key given by the
        // caller.
        static string Lowest(GuildData guild, string none) =>
            guild.EntryConditions.LowerLevel > 0 ? LocalizedText.Get("sys.GUILDENTRY_TITLE", guild.EntryConditions.LowerLevel) : LocalizedText.Get(none);
    }

    /// <summary>A text or a number of whatever record of a kind is bound.</summary>
    private static void Of<T>(ValueTable t, ParameterTypes type, Func<T, object?> value) where T : class => Of(t, type, static p => p.Bound<T>(), value);

    /// <summary>
    /// Only a boxed int or long is formatted as a number; other types, a short included, go through
    /// a plain ToString. A missing record or a null value gives null. A new entry that must not be
    /// grouped or styled as a number should therefore return a string.
    /// </summary>
    private static void Of<T>(ValueTable t, ParameterTypes type, Func<GameParameter, T?> find, Func<T, object?> value) where T : class =>
        t.Text(type, p => find(p) is not { } record ? null : value(record) switch
        {
            (int or long) and var number => Written.Number(Convert.ToInt64(number, CultureInfo.InvariantCulture)),
            var shown => shown?.ToString(),
        });

    /// <summary>What others see of a guild; also that of a bound friend.</summary>
    private ViewGuildData? GetViewGuild() => Bound<ViewGuildData>() ?? Bound<FriendData>()?.ViewGuild;

    /// <summary>
    /// The kind of a bound building comes before a kind that is bound by itself.
    /// </summary>
    private GuildFacilityParam? GetFacilityParam() => Bound<GuildFacilityData>()?.Param ?? Bound<GuildFacilityParam>();

    /// <summary>
    /// NONE is shown as MEMBER. The picture index is one below the role's number, so role number 2
    /// takes picture 1.
    /// </summary>
    private void ShowRole(GuildMemberData.eRole role) => SetImageIndex((int)(role == GuildMemberData.eRole.NONE ? GuildMemberData.eRole.MEMBER : role) - 1);

    /// <summary>
    /// The face follows the unit's selected skin and current job, not just its kind.
    /// </summary>
    private void ShowFaceOf(UnitData unit) => LoadIconOrReset(AssetPath.UnitSkinIconSmall(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId));
}
