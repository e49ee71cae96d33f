namespace VIDA;

public partial class BattleCore
{
    public enum QuestResult
    {
        Pending = 0,
        Win = 1,
        Lose = 2,
        Retreat = 3,
        Draw = 4,
    }

    /// <summary>What a battle has brought so far.</summary>
    public partial class Record
    {
        public QuestResult result;
        public int[] drops;
        public int[] item_steals;
        public int[] gold_steals;
        public int bonusCount;
        public int bonusFlags;
    }
}
