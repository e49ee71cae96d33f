using static VIDA.ParameterTypes;

namespace VIDA;

// Ranked matches: the season, where the player stands in it, and the rows of its lists.
public partial class GameParameter
{
    // Pictures of classes and of the first places, for screens that bring such a sheet.
    private static void AddRankMatchPictures(ValueTable t)
    {
        Picture(GLOBAL_PLAYER_RANKMATCH_CLASS, static p => ClassOf(p.InstanceType == (int)RankMatchPlayer.Before ? Player.RankMatchOldClass : Player.RankMatchClass));
        Picture(RANKMATCH_CLASS_ICON, static p => ClassOf(p.Bound<VersusRankClassParam>()?.Class));
        Picture(RANKMATCH_CLASS_FRAME, static p => p.Bound<VersusRankClassParam>() is { } rank ? $"classframe_{(int)rank.Class}" : null);
        Picture(RANKMATCH_RESULT_CLASS, static _ => ClassOf(Player.mRankMatchSeasonResult.mClass));
        Picture(GLOBAL_PLAYER_RANKMATCH_RANK_ICON, static _ => PlaceOf(Player.RankMatchRank));
        Picture(RANKMATCH_RANKING_RANK_ICON, static p => PlaceOf(p.Bound<ReqRankMatchRanking.ResponceRanking>()?.rank));
        Picture(RANKMATCH_RANKING_RANKREWARD_ICON, static p => PlaceOf(p.Bound<VersusRankRankingRewardParam>()?.RankBegin));
        Picture(RANKMATCH_RESULT_RANK_ICON, static _ => PlaceOf(Player.mRankMatchSeasonResult.mRank));
        t.Add(GLOBAL_PLAYER_RANKMATCH_RANK_IMAGESET, static p =>
        {
            p.Show(Player.RankMatchRank > PicturedPlaces);
            p.SetTextValue(LocalizedText.Get("sys.RANK_MATCH_RANKING_RANK", Player.RankMatchRank));
        });
        t.Number(PARTY_RANKMATCHTOTALATK, static _ => Player.FindPartyOfType(PlayerPartyTypes.RankMatch) is { } party
            ? PartyUtility.CalcTotalAttack(Enumerable.Range(0, party.MAX_UNIT).Select(i => Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(i)))) : 0);

        static string? ClassOf(RankMatchClass? rank) => rank is { } known ? $"class_{(int)known}" : null;
        static string? PlaceOf(int? place) => place is <= PicturedPlaces ? $"ranking_{place}" : null;

        void Picture(ParameterTypes type, Func<GameParameter, string?> name) => t.Add(type, p =>
        {
            string? picture = name(p);
            p.Show(picture is not null && p.Get<Image>() is not null);
            if (picture is not null) p.SetSpriteOfSheet("pvp/rankmatch_class", picture);
        });
    }

    private static void AddRankMatch(ValueTable t)
    {
        var hub = static () => GameManager.Instance;
        t.Text(RANKMATCH_TITLE, _ => hub().GetVersusRankParam(hub().RankMatchScheduleId)?.Name);
        t.Text(GLOBAL_PLAYER_RANKMATCH_RANK, static _ => Player.RankMatchRank > 0 ? $"{Player.RankMatchRank}" : null);
        t.Text(GLOBAL_PLAYER_RANKMATCH_SCORE_CURRENT, static _ => Written.Number(Player.RankMatchScore));
        t.Text(GLOBAL_PLAYER_RANKMATCH_SCORE_NEXT, _ => hub().GetNextVersusRankClass(hub().RankMatchScheduleId, Player.RankMatchClass, Player.RankMatchScore) is > 0 and var left ? $"{left}" : null);
        t.Text(GLOBAL_PLAYER_RANKMATCH_BP, _ => $"{Player.RankMatchBattlePoint}/{hub().GetMaxBattlePoint(hub().RankMatchScheduleId)}");
        t.Text(GLOBAL_PLAYER_RANKMATCH_CLASSNAME, static p => NameOf(p.InstanceType == (int)RankMatchPlayer.Before ? Player.RankMatchOldClass : Player.RankMatchClass));
        t.Text(GLOBAL_PLAYER_RANKMATCH_COUNT_TOTAL, static _ => $"{Player.RankMatchTotalCount}");
        t.Text(GLOBAL_PLAYER_RANKMATCH_COUNT_WIN, static _ => $"{Player.RankMatchWinCount}");
        t.Text(GLOBAL_PLAYER_RANKMATCH_COUNT_LOSE, static _ => $"{Player.RankMatchLoseCount}");
        t.Add(GLOBAL_PLAYER_RANKMATCH_SCORE_GAUGE, p =>
        {
            if (hub().GetVersusRankClass(hub().RankMatchScheduleId, Player.RankMatchClass) is { UpPoint: > 0 } rank)
                p.SetSliderValue(Player.RankMatchScore - (long)rank.DownPoint, rank.UpPoint - rank.DownPoint);
            else p.SetSliderValue(1L, 1L);
        });
        t.When(RANKMATCH_MISSION_COMPLETED_ACTIVE, _ => hub().GetVersusRankMissionList(hub().RankMatchScheduleId)
            .Exists(static mission => Player.RankMatchMissionState.Exists(state => state.IName == mission.IName && !state.IsRewarded && state.Progress >= mission.IVal)));

        Row<VersusRankClassParam>(RANKMATCH_CLASS_NAME, static rank => NameOf(rank.Class));
        t.When(RANKMATCH_PLAYER_ISCLASS, static p => p.Bound<VersusRankClassParam>()?.Class == Player.RankMatchClass);
        Row<VersusRankRankingRewardParam>(RANKMATCH_RANKING_RANKREWARD_IMAGESET_BEGIN, static band => $"{band.RankBegin}");
        Row<VersusRankRankingRewardParam>(RANKMATCH_RANKING_RANKREWARD_IMAGESET_END, static band => $"{band.RankEnd}");
        t.When(RANKMATCH_RANKING_RANKREWARD_IMAGESET_SPERATE, static p => p.Bound<VersusRankRankingRewardParam>() is { } band && band.RankBegin != band.RankEnd);

        Row<ReqRankMatchRanking.ResponceRanking>(RANKMATCH_RANKING_RANK_IMAGESET, static row => $"{row.rank}");
        Row<ReqRankMatchRanking.ResponceRanking>(RANKMATCH_RANKING_CLASS, static row => NameOf((RankMatchClass)row.type));
        Row<ReqRankMatchRanking.ResponceRanking>(RANKMATCH_RANKING_NAME, static row => row.enemy?.name);
        Row<ReqRankMatchRanking.ResponceRanking>(RANKMATCH_RANKING_LEVEL, static row => $"{row.enemy?.lv}");
        Row<ReqRankMatchRanking.ResponceRanking>(RANKMATCH_RANKING_SCORE, static row => Written.Number(row.score));
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_CLASS, static row => NameOf((RankMatchClass)row.type));
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_NAME, static row => row.enemy?.name);
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_LEVEL, static row => $"{row.enemy?.lv}");
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_SCORE, static row => Written.Number(row.enemyscore));
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_VALUE, static row => row.result.result switch { "win" => $"+{row.value}", "draw" => "0", _ => row.value == 0 ? "0" : $"–{row.value}" });
        Row<ReqRankMatchHistory.ResponceHistoryList>(RANKMATCH_HISTORY_RESULT, static row => LocalizedText.Get(row.result.result switch
        {
            "win" => "sys.RANKED_WON",
            "draw" => "sys.RANKED_DRAWN",
            _ => "sys.RANKED_LOST",
        }));
        Row<VersusRankMissionParam>(RANKMATCH_MISSION_NAME, static mission => mission.Name);
        Row<VersusRankMissionParam>(RANKMATCH_MISSION_NEED, static mission => $"{mission.IVal}");
        t.Text(RANKMATCH_MISSION_PROGRESS, static p => $"{p.Bound<ReqRankMatchMission.MissionProgress>()?.prog ?? 0}");

        t.Text(RANKMATCH_RESULT_RANK_NUM, static _ => $"{Player.mRankMatchSeasonResult.mRank}");
        t.Text(RANKMATCH_RESULT_SCORE, static _ => Written.Number(Player.mRankMatchSeasonResult.mScore));
        t.Text(RANKMATCH_RESULT_CLASS_NAME, static _ => NameOf(Player.mRankMatchSeasonResult.mClass));
        t.Text(RANKMATCH_RESULT_PERIOD, _ => hub().GetVersusRankParam(Player.mRankMatchSeasonResult.mScheduleId) is { } season
            ? Written.Dated("sys.RANK_MATCH_MATCHING_SEASONTIME", season.BeginAt, season.EndAt) : null);

        static string NameOf(RankMatchClass rank) => LocalizedText.Get($"sys.RANKED_CLASS_{(int)rank}");
        void Row<T>(ParameterTypes type, Func<T, string?> text) where T : class => t.Text(type, p => p.Bound<T>() is { } row ? text(row) : null);
    }
}
