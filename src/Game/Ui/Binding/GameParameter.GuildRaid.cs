using static VIDA.ParameterTypes;

namespace VIDA;

// The guild's raid: its bosses, the player's attempts, rankings and reports.
public partial class GameParameter
{
    private static void AddGuildRaid(ValueTable t)
    {
        Of<GuildRaidBossParam>(t, GUILDRAID_NAME, static boss => boss.Name);
        Of<GuildRaidBossParam>(t, GUILDRAID_BOSSNO, static boss => GuildRaidManager.Instance?.GetBossNo(boss));
        Of<GuildRaidBossInfo>(t, GUILDRAID_HP_VALUE, static boss => boss.CurrentHP);
        Of<GuildRaidBossInfo>(t, GUILDRAID_HP_MAX, static boss => boss.MaxHP);
        Of<GuildRaidBossInfo>(t, GUILDRAID_HP_PERCENT, static boss => $"{(boss.MaxHP == 0 ? 0 : boss.CurrentHP * 100L / boss.MaxHP)}{Written.PercentSign}");
        t.Add(GUILDRAID_HP_GAUGE, static p => p.Bound<GuildRaidBossInfo>(), static (p, boss) => p.SetSliderValue(boss.CurrentHP, boss.MaxHP));
        t.Add(GUILDRAID_IMAGE, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitImage(unit, null)));
        t.Add(GUILDRAID_ICON_SMALL, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconSmall(unit, null)));
        t.Add(GUILDRAID_ICON_MEDIUM, static p => p.Bound<UnitParam>(), static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconMedium(unit, null)));
        t.Add(GUILDRAID_HP_GAUGE_COLOR, static p => p.Bound<GuildRaidBossInfo>(), static (p, boss) => p.ShowHealthLeft((double)boss.CurrentHP / boss.MaxHP));
        t.Add(GUILDRAID_ELEMENT, static p => p.Bound<GuildRaidBossParam>(), static (p, boss) => p.ShowElementOf(boss.UnitIName));
        t.When(GUILDRAID_BUTTON_REWARD, static p => p.Bound<RaidBossInfo>() is { IsReward: true });
        t.Add(GUILDRAID_QUEST_NAME, static p => p.GetQuestParam(), static (p, quest) => p.SetTextValue(GuildRaidManager.Instance is not null && GlobalVars.CurrentBattleType == GuildRaidBattleType.Mock
            ? LocalizedText.Get("sys.GUILDRAID_SWITCH_BATTALETEST", quest.name) : quest.name));
        t.Add(GUILDRAID_OLDIMAGE, static _ => GuildRaidManager.Instance is { } raid
                ? GameManager.Instance.FindUnitParam(GameManager.Instance.GetGuildRaidBossParam(raid.PeriodId, raid.CurrentAreaNo > 1 ? raid.CurrentAreaNo - 1 : raid.AreaBossCount)?.UnitIName)
                : null,
            static (p, unit) => p.LoadIconOrReset(AssetPath.UnitImage(unit, null)));

        Raid(GUILDRAID_LAP, static raid => raid.CurrentRound);
        Raid(GUILDRAID_BP_CHALLENGE, static raid => raid.CurrentBp);
        Raid(GUILDRAID_BP_MAX, static raid => raid.MaxBp);
        Raid(GUILDRAID_BP_REMAIN, static raid => raid.MaxBp - raid.ChallengedBp);
        Raid(GUILDRAID_BP_REMAIN_APHEAL, static raid => raid.Period is { } period ? Math.Max(period.Bp - raid.HealBp, 0) : null);
        Raid(GUILDRAID_AP_CONSUMPTION, static raid => raid.Period is { BpType: GuildRaidManager.GuildRaidApDrawType.Loop, HealAp: > 0 } ? raid.CurrentAp % raid.MaxAp : raid.CurrentAp);
        Raid(GUILDRAID_AP_MAX, static raid => raid.MaxAp);
        Raid(GUILDRAID_HOME_RANKING_RANK, static raid => raid.PortRankingRank == 0 ? null : raid.PortRankingRank);
        Usable(GUILDRAID_BUTTON_CHALLENGE, static raid => raid.IsBossChallenge(raid.CurrentBossInfo) && raid.CurrentBossInfo!.BossId == raid.CurrentBossId);
        Usable(GUILDRAID_BUTTON_TRIAL, static _ => !GuildRaidManager.IsCloseSchedule);
        Usable(GUILDRAID_BUTTON_CHALLENGETOP, static raid => !raid.IsFinishGuildRaid && !GuildRaidManager.IsCloseSchedule);
        // Of a unit that can't join: whether it has fought already (1), or what else is wrong (0).
        t.When(GUILDRAID_PARTYEDITOR_ENABLE, static p => p.GetUnitData() is { } unit && p.GetQuestParam() is { } quest && !quest.IsEntryQuestCondition(unit, out string why)
            && (!quest.IsGuildRaid || why == "sys.GUILDRAID_PARTY_ERROR_USED_UNIT" == (p.Index == 1)));
        t.When(GUILDRAID_MAILBOX_BADGE, static _ => GuildRaidManager.Instance is { IsReceiveMail: true });

        Of<GuildRaidChallengingPlayer>(t, GUILDRAID_CHALLENGE_NAME, static member => member.Name);
        Of<GuildRaidChallengingPlayer>(t, GUILDRAID_CHALLENGE_LEVEL, static member => member.Lv);
        Face<GuildRaidChallengingPlayer>(t, GUILDRAID_CHALLENGE_UNIT, static member => member.Unit);
        t.Add(GUILDRAID_CHALLENGE_ROLEIMAGE, static p => p.Bound<GuildRaidChallengingPlayer>(), static (p, member) => p.ShowRole(member.Role));
        Of<GuildRaidChallengingPlayer>(t, GUILDRAID_CHALLENGE_TIME, static member => LocalizedText.Get("sys.GUILDRAID_BOSS_MEMBER_CHALLENGE_TIME", Ago(member.ChallengeTime)));
        Of<GuildRaidBattleLog>(t, GUILDRAID_BATTLELOG_MESSAGE, static line => line.Message);
        Of<GuildRaidBattleLog>(t, GUILDRAID_BATTLELOG_POSTEDAT, static line => Ago(line.PostedAt));
        Of<GuildRaidMailListItem>(t, GUILDRAID_GIFT_NAME, static mail => LocalizedText.Get("sys.GUILDRAID_GIFT_MESSAGE_" + mail.RewardType switch
        {
            GuildRaidRewardType.Beat => "BEAT",
            GuildRaidRewardType.DamageRanking => "RANKING_DAMAGE",
            GuildRaidRewardType.HpRatio => "RATIO",
            _ => "LAST_ATTACK",
        }, mail.Round));
        Of<GuildRaidReportData>(t, GUILDRAID_REPORT_ROUND, static report => report.Round);
        Of<GuildRaidReportData>(t, GUILDRAID_REPORT_DAMAGE, static report => report.Damage);
        Of<GuildRaidReportData>(t, GUILDRAID_REPORT_DATE_DAY, static report => Written.DatedInFull("sys.GUILDRAID_REPORT_DATE_DAY", report.PostedAt));
        Of<GuildRaidReportData>(t, GUILDRAID_REPORT_DATE_TIME, static report => LocalizedText.Get("sys.GUILDRAID_REPORT_DATE_TIME", report.PostedAt.Hour, report.PostedAt.Minute));
        AddGuildRaidRankings(t);

        void Raid(ParameterTypes type, Func<GuildRaidManager, int?> value) => t.Text(type, _ => GuildRaidManager.Instance is { } raid && value(raid) is { } number ? $"{number}" : null);

        void Usable(ParameterTypes type, Func<GuildRaidManager, bool> may) => t.Add(type, p => p.Get<Button>()?.Interactable = GuildRaidManager.Instance is { } raid && may(raid));
    }

    private static void AddGuildRaidRankings(ValueTable t)
    {
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_RANK, static line => line.Rank < 1 ? null : line.Rank);
        Place<GuildRaidRanking>(GUILDRAID_RANKING_GUILD_RANKIMAGE, GUILDRAID_RANKING_GUILD_RANKTEXT, static line => line.Rank);
        Place<GuildRaidRankingMember>(GUILDRAID_RANKING_MEMBER_RANKIMAGE, GUILDRAID_RANKING_MEMBER_RANKTEXT, static line => line.Rank);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_SCORE, static line => line.Score < 0 ? null : line.Score);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_NAME, static line => line.Guild.name);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_LEVEL, static line => line.Guild.level);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_MASTERNAME, static line => line.Guild.guild_master);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_MEMBER, static line => line.Guild.MemberCount);
        Of<GuildRaidRanking>(t, GUILDRAID_RANKING_GUILD_MEMBERMAX, static line => line.Guild.MemberMax);
        t.Add(GUILDRAID_RANKING_GUILD_EMBLEM, static p => GuildManager.ShowEmblem(p.Get<Image>(), p.Bound<GuildRaidRanking>()?.Guild.award_id));

        Of<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_RANK, static line => line.Rank < 0 ? null : line.Rank);
        Of<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_SCORE, static line => line.Score < 0 ? null : line.Score);
        Of<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_POWER, static line => line.UnitStrengthTotal < 0 ? null : line.UnitStrengthTotal);
        Of<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_NAME, static line => line.Name);
        Of<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_LEVEL, static line => line.Lv);
        t.Add(GUILDRAID_RANKING_MEMBER_ROLE, static p => p.Bound<GuildRaidRankingMember>(), static (p, line) => p.ShowRole((GuildMemberData.eRole)line.Role));

        Face<GuildRaidRankingMember>(t, GUILDRAID_RANKING_MEMBER_ICON, static line => line.Unit);

        Place<GuildRaidRankingDamage>(GUILDRAID_RANKING_DMGBOSS_RANKIMAGE, GUILDRAID_RANKING_DMGBOSS_RANKTEXT, static line => line.Member.Rank);
        Face<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_ICON, static line => line.Member.Unit);
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_LEVEL, static line => line.Member.Lv);
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_POWER, static line => line.Member.UnitStrengthTotal);
        t.Add(GUILDRAID_RANKING_DMGBOSS_ROLE, static p => p.Bound<GuildRaidRankingDamage>(), static (p, line) => p.ShowRole((GuildMemberData.eRole)line.Member.Role));
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_NAME, static line => line.Member.Name);
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_SCORE, static line => line.Member.Score);
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_BOSSNAME, static line => line.Boss?.Name);
        Of<GuildRaidRankingDamage>(t, GUILDRAID_RANKING_DMGBOSS_BEATTIME, static line =>
            line.KnockDownAt is { } at ? Written.DatedInFull("sys.GUILDRAID_DMG_RANKING_BEATTIME", at) : null);
        t.Add(GUILDRAID_RANKING_DMGBOSS_BOSSIMAGE, static p => GameManager.Instance.FindUnitParam(p.Bound<GuildRaidRankingDamage>()?.Boss?.UnitIName),
            static (p, unit) => p.LoadIconOrReset(AssetPath.UnitIconSmall(unit, null)));

        t.Text(GUILDRAID_RANKING_REWARD_RANK, static _ => Player.mGuildRaidSeasonResult.Ranking is { } place ? Written.Number(place.rank) : null);
        t.Text(GUILDRAID_RANKING_REWARD_SCORE, static _ => Player.mGuildRaidSeasonResult.Ranking is { } place ? Written.Number(place.score) : null);
        t.Text(GUILDRAID_RANKING_REWARD_GUILDNAME, static _ => Player.mGuildRaidSeasonResult.Guild?.name);
        t.Add(GUILDRAID_RANKING_REWARD_EMBLEM, static p => GuildManager.ShowEmblem(p.Get<Image>(), Player.mGuildRaidSeasonResult.Guild?.award_id));
        t.Text(GUILDRAID_RANKING_REWARD_PERIOD, static _ => GameManager.Instance.GetGuildRaidPeriodParam(Player.mGuildRaidSeasonResult.Id) is { } period
            ? Written.Dated("sys.GUILDRAID_PERIOD_SCHEDULE", period.BeginAt, period.EndAt) : null);

        // The first three have a medal instead of a number.
        void Place<T>(ParameterTypes image, ParameterTypes number, Func<T, int> rank) where T : class
        {
            t.Add(image, p =>
            {
                if (p.Get<ImageArray>() is { } medal) medal.ImageIndex = p.Bound<T>() is { } line && rank(line) is var place and > 0 ? Math.Min(place, medal.Images.Length) - 1 : medal.Images.Length - 1;
            });
            Of<T>(t, number, line => rank(line) switch { <= PicturedPlaces => null, var place => LocalizedText.Get("sys.GUILDRAID_RANKING_RANK", place) });
        }
    }

    /// <summary>The unit that stands for somebody, of whom only its kind is known.</summary>
    private static void Face<T>(ValueTable t, ParameterTypes type, Func<T, UnitParam?> unit) where T : class =>
        t.Add(type, p => p.Bound<T>() is { } one && unit(one) is { } kind ? UnitData.CreateUnitDataForDisplay(kind) : null, static (p, face) => p.ShowTileOf(face));
}
