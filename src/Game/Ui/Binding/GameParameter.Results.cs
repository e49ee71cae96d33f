using static VIDA.ParameterTypes;

namespace VIDA;

// What a battle brought.
public partial class GameParameter
{
    private static void AddResults(ValueTable t)
    {
        Won(QUESTRESULT_GOLD, static record => record.gold);
        Won(QUESTRESULT_PLAYEREXP, static record => record.playerexp);
        Won(QUESTRESULT_PARTYEXP, static record => record.unitexp);
        Won(QUESTRESULT_MULTICOIN, static record => record.multicoin);

        void Won(ParameterTypes type, Func<BattleCore.Record, int> value) =>
            t.Add(type, static p => DataSource.FindDataOfClass<BattleCore.Record>(p.GameObject, null), (p, record) => p.SetTextValue(value(record)));
    }
}
