using System.Globalization;
using static VIDA.ParameterTypes;

namespace VIDA;

// Missions and what they pay, and when the next free summons comes.
public partial class GameParameter
{
    private const int Hundredths = 100;

    private static void AddMissions(ValueTable t)
    {
        t.Add(TROPHY_NAME, static p => p.Bound<TrophyParam>(), static (p, trophy) => p.SetTextValue(trophy.Name));
        Reward(TROPHY_REWARDGOLD, static trophy => trophy.Gold);
        Reward(TROPHY_REWARDCOIN, static trophy => trophy.Coin);
        Reward(TROPHY_REWARDEXP, static trophy => trophy.Exp);
        Reward(TROPHY_REWARDSTAMINA, static trophy => trophy.Stamina);
        t.Add(TROPHY_CONDITION_COUNT, static p => p.GetMissionCount(), static (p, count) =>
        {
            int now = Math.Min(count.Now, count.Most), scale = count.IsTrust ? Hundredths : 1;
            p.SetTextValue(count.TextOf(now));
            p.SetSliderValue(now / scale, count.Most / scale);
        });
        t.Add(TROPHY_CONDITION_COUNTMAX, static p => p.GetMissionCount(), static (p, count) => p.SetTextValue(count.TextOf(count.Most)));

        t.Clock(GACHA_GOLD_TIMER, static () => HoursText(Player.GetNextFreeGachaGoldCoolDownSec()));
        t.Clock(GACHA_COIN_TIMER, static () => HoursText(Player.GetNextFreeGachaCoinCoolDownSec()));
        t.Number(GACHA_GOLD_STATE_TIMER, static _ => GameManager.Instance.MasterParam.FixParam.FreeGachaGoldMax - Player.FreeGachaGold.num);
        t.Number(GACHA_COIN_STATE_TIMER, static _ => 1 - Player.FreeGachaCoin.num);
        t.When(CONFIG_IS_AUTOPLAY, static p => p.Index == 0 == GameUtility.Config_UseAutoPlay.Value);

        void Reward(ParameterTypes type, Func<TrophyParam, int> amount) => t.Add(type, static p => p.Bound<TrophyParam>(), (p, trophy) =>
        {
            p.SetTextValue(amount(trophy));
            p.Show(amount(trophy) > 0);
        }, static _ => { });
    }

    /// <summary>How far the player is with one of a mission's conditions, and how far it goes.</summary>
    private MissionCount? GetMissionCount()
    {
        if (Bound<TrophyParam>() is not { } trophy || trophy.Objectives.ElementAtOrDefault(Index) is not { } objective) return null;
        return new(trophy.GetTrophyCounter().Count.ElementAtOrDefault(Index), objective.RequiredCount,
            objective.type is TrophyConditionTypes.up_conceptcard_trust or TrophyConditionTypes.up_conceptcard_trust_target);
    }

    /// <summary>Trust is counted in hundredths and shown with one digit of them.</summary>
    private sealed record MissionCount(int Now, int Most, bool IsTrust)
    {
        public string TextOf(int value) => IsTrust ? ((float)value / Hundredths).ToString("0.0", CultureInfo.InvariantCulture) : value.ToString(CultureInfo.InvariantCulture);
    }

    private static string HoursText(long seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
}
