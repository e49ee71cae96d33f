using static VIDA.ParameterTypes;

namespace VIDA;

// What a battle brought, and other rewards.
public partial class GameParameter
{
    private static void AddResults(ValueTable t)
    {
        Won(QUESTRESULT_GOLD, static record => record.gold);
        Won(QUESTRESULT_PLAYEREXP, static record => record.playerexp);
        Won(QUESTRESULT_PARTYEXP, static record => record.unitexp);
        Won(QUESTRESULT_MULTICOIN, static record => record.multicoin);
        t.Add(QUESTRESULT_RATE, static p => p.ResetToDefault());

        Given(REWARD_EXP, static reward => reward.Exp);
        Given(REWARD_GOLD, static reward => reward.Gold);
        Given(REWARD_COIN, static reward => reward.Coin);
        Given(REWARD_STAMINA, static reward => reward.Stamina);
        Given(REWARD_ARENAMEDAL, static reward => reward.ArenaMedal);
        Given(REWARD_MULTICOIN, static reward => reward.MultiCoin);
        Given(REWARD_KAKERACOIN, static reward => reward.KakeraCoin);

        void Given(ParameterTypes type, Func<RewardData, int> value) =>
            t.Add(type, static p => p.Bound<RewardData>(), (p, reward) => p.SetTextValue(value(reward)));
        void Won(ParameterTypes type, Func<BattleCore.Record, int> value) =>
            t.Add(type, static p => DataSource.FindDataOfClass<BattleCore.Record>(p.GameObject, null), (p, record) => p.SetTextValue(value(record)));
    }
}
