/*
 * Registers the signed-in player's level, stamina, currencies, storage, friends and arena
 * standing, read from Player whenever a row is shown. Rows that change with time ask for repeated
 * updates, and stamina, cave stamina and the arena timer are brought up to date on Player before
 * they are read. The level-up rows are different: through Rise they read a PlayerLevelUpInfo bound
 * to the parameter, so they show the values recorded there and not the player's present ones.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// The signed-in player.
public partial class GameParameter
{
    private static void AddPlayer(ValueTable t)
    {
        t.Text(GLOBAL_PLAYER_NAME, static _ => Player.Name);
        // The upper end of 99 is written here and does not follow any master data.
        t.Gauge(GLOBAL_PLAYER_LEVEL, static _ => (Player.CalcLevel(), 99));
        t.Add(GLOBAL_PLAYER_STAMINA, static p =>
        {
            // This has to run before the two reads below, or the gauge would show the amount from
            // the last update. The interval then repeats the whole step.
            Player.UpdateStamina();
            p.SetGauge(Player.Stamina, Player.StaminaMax);
            p.SetUpdateInterval(1);
        });
        t.Add(GLOBAL_PLAYER_STAMINAMAX, static p =>
        {
            p.SetTextValue(Player.StaminaMax);
            p.SetUpdateInterval(1); // stands beside what there is, and grows with a level
        });
        t.Add(GLOBAL_PLAYER_EXP, static p =>
        {
            p.SetTextValue(Player.Exp);
            // The text above is the total, but the slider covers only the present level: with
            // GetExp at 30 and GetNextExp at 70 it stands at 30 of 100.
            p.SetSliderValue(Player.GetExp(), Player.GetExp() + Player.GetNextExp());
        });
        t.Number(GLOBAL_PLAYER_EXPNEXT, static _ => Player.GetNextExp());
        t.Number(GLOBAL_PLAYER_GOLD, static _ => Player.Gold);
        t.Number(GLOBAL_PLAYER_COIN, static _ => Player.Coin);
        t.Clock(GLOBAL_PLAYER_STAMINATIME, static () => TimeManager.ToMinSecString(Player.GetNextStaminaRecoverySec()));
        t.Add(GLOBAL_PLAYER_CAVESTAMINA, static p =>
        {
            Player.UpdateCaveStamina();
            p.SetGauge(Player.CaveStamina, Player.CaveStaminaMax);
            p.SetUpdateInterval(1);
        });
        t.Clock(GLOBAL_PLAYER_CAVESTAMINAMAX, static () => Player.CaveStaminaMax.ToString());
        t.Clock(GLOBAL_PLAYER_CAVESTAMINATIME, static () => TimeManager.ToMinSecString(Player.GetNextCaveStaminaRecoverySec()));

        // An empty code is turned into null, so that the table sees a missing value and not a
        // blank text.
        t.Text(GLOBAL_PLAYER_FRIENDCODE, static _ => string.IsNullOrEmpty(Player.FUID) ? null : Player.FUID);
        t.Gauge(PLAYER_NUMUNITS, static _ => (Player.UnitNum, Player.UnitCap));
        t.Number(PLAYER_MAXUNITS, static _ => Player.UnitCap);
        t.Number(RUNE_NUM, static _ => Player.CurrentRuneStorageUsed);
        t.Number(RUNE_STORAGE_SIZE, static _ => Player.CurrentRuneStorageSize);
        t.Number(PLAYER_NUMITEMS, static _ => Player.GetItemSlotAmount());
        t.Number(PLAYER_MAXITEMS, static _ => Player.GetItemSlotAmount());
        t.Number(GLOBAL_PLAYER_VIPRANK, static _ => Player.VipRank);
        t.Gauge(GLOBAL_PLAYER_VIPPOINT, static _ => (Player.VipPoint - VipPointsOf(Player.VipRank - 1), VipPointsOf(Player.VipRank)));
        t.Number(GLOBAL_PLAYER_VIPPOINTMAX, static _ => VipPointsOf(Player.VipRank));
        t.Number(GLOBAL_PLAYER_COINFREE, static _ => Player.FreeCoin);
        t.Number(GLOBAL_PLAYER_COINPAID, static _ => Player.PaidCoin);
        t.Number(GLOBAL_PLAYER_COINCOM, static _ => Player.ComCoin);
        t.Number(GLOBAL_PLAYER_FREECOINSET, static _ => Player.FreeCoin + Player.ComCoin);
        t.Number(GLOBAL_PLAYER_PIECEPOINT, static _ => Player.PiecePoint);

        t.Number(PLAYER_FRIENDNUM, static _ => Player.FriendNum);
        t.Number(PLAYER_FRIENDMAX, static _ => Player.FriendCap);
        t.Add(PLAYER_FRIENDREQUESTNUM, static p =>
        {
            // With no requests the parent is hidden as well, so that whatever surrounds the number
            // goes with it.
            p.SetTextValue(Player.FollowerNum);
            if (Player.FollowerNum == 0) p.HideParent();
        });

        t.Place(GLOBAL_PLAYER_ARENARANK, static _ => Player.ArenaRank);
        t.Gauge(GLOBAL_PLAYER_ARENATICKETS, static _ => (Player.ChallengeArenaNum, Player.ChallengeArenaMax));
        // The timer is updated before it is read. Seconds are split for the text, so 125 becomes 2
        // and 5. The interval is shorter than the 1 used for stamina, which keeps the countdown
        // from visibly skipping.
        t.Clock(GLOBAL_PLAYER_ARENACOOLDOWNTIME, static () =>
        {
            Player.UpdateChallengeArenaTimer();
            long seconds = Player.GetNextChallengeArenaCoolDownSec();
            return LocalizedText.Get("sys.ARENA_COOLDOWN", seconds / 60, seconds % 60);
        }, interval: 0.25f);

        Rise(PLAYERLEVELUP_LEVEL, static info => info.LevelPrev);
        Rise(PLAYERLEVELUP_LEVELNEXT, static info => info.LevelNext);
        Rise(PLAYERLEVELUP_STAMINA, static info => info.StaminaNext);
        Rise(PLAYERLEVELUP_STAMINAMAX, static info => info.StaminaMaxPrev);
        Rise(PLAYERLEVELUP_STAMINAMAXNEXT, static info => info.StaminaMaxNext);
        Rise(PLAYERLEVELUP_FRIENDNUM, static info => info.MaxFriendNumPrev);
        Rise(PLAYERLEVELUP_FRIENDNUMNEXT, static info => info.MaxFriendNumNext);
        // Index picks one unlock line; past the end of the list the result is null, so there may
        // be more rows on screen than unlocks.
        t.Text(PLAYERLEVELUP_UNLOCKINFO, static p => p.Bound<PlayerLevelUpInfo>()?.UnlockInfo.ElementAtOrDefault(p.Index));

        // The info is taken from the binding, so these rows have nothing to write until a
        // PlayerLevelUpInfo is bound.
        void Rise(ParameterTypes type, Func<PlayerLevelUpInfo, int> value) =>
            t.Add(type, static p => p.Bound<PlayerLevelUpInfo>(), (p, info) => p.SetTextValue(value(info)));
    }

    /// <summary>
    /// The VIP gauge asks for the rank below the present one, which is -1 at rank 0. That gives 0
    /// here without a lookup in the master data.
    /// </summary>
    private static int VipPointsOf(int rank) => rank < 0 ? 0 : GameManager.Instance.MasterParam.GetVipRankNextPoint(rank);
}
