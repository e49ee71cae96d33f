namespace VIDA;

// What the instance type of a widget can mean.
public partial class GameParameter
{
    public enum UnitInstanceTypes
    {
        Any = 0,
        OBSOLETE_MainTarget = 1,
        OBSOLETE_SubTarget = 2,
        CurrentTurn = 3,
        ArenaPlayerUnit0 = 4,
        ArenaPlayerUnit1 = 5,
        ArenaPlayerUnit2 = 6,
        EnemyArenaPlayerUnit0 = 7,
        EnemyArenaPlayerUnit1 = 8,
        EnemyArenaPlayerUnit2 = 9,
        PartyUnit0 = 10,
        PartyUnit1 = 11,
        PartyUnit2 = 12,
        VersusUnit = 13,
        MultiUnit = 14,
        MultiTowerUnit = 15,
        VersusCpuUnit0 = 16,
        VersusCpuUnit1 = 17,
        VersusCpuUnit2 = 18,
        RankMatchUnit = 19,
        FriendPartyUnit = 20,
        VersusDraftPlayerUnit0 = 21,
        VersusDraftPlayerUnit1 = 22,
        VersusDraftPlayerUnit2 = 23,
        VersusDraftPlayerUnit3 = 24,
        VersusDraftPlayerUnit4 = 25,
        VersusDraftPlayerUnit5 = 26,
        VersusDraftEnemyUnit0 = 27,
        VersusDraftEnemyUnit1 = 28,
        VersusDraftEnemyUnit2 = 29,
        VersusDraftEnemyUnit3 = 30,
        VersusDraftEnemyUnit4 = 31,
        VersusDraftEnemyUnit5 = 32,
    }

    public enum QuestInstanceTypes
    {
        Any = 0,
        Playing = 1,
        Selected = 2,
    }

    public enum ItemInstanceTypes
    {
        Any = 0,
        Inventory = 1,
        QuestReward = 2,
        Equipment = 3,
        EnhanceMaterial = 4,
        EnhanceEquipData = 5,
        SellItem = 6,
        ConsumeItem = 7,
    }

    public enum ArtifactInstanceTypes
    {
        Any = 0,
        QuestReward = 1,
        Trophy = 2,
    }

    public enum ArenaPlayerInstanceTypes
    {
        Any = 0,
        Enemy = 1,
    }

    public enum VersusPlayerInstanceType
    {
        Player = 0,
        Enemy = 1,
    }

    public enum TargetInstanceTypes
    {
        Main = 0,
        Sub = 1,
    }

    public enum TrophyBadgeInstanceTypes
    {
        Any = 0,
        Normal = 1,
        Daily = 2,
        NormalStory = 3,
        NormalEvent = 4,
        NormalTraining = 5,
        NormalOther = 6,
    }

    public enum TrophyConditionInstances
    {
        List = 0,
        Index = 1,
    }

    public enum LimitItemInstanceType
    {
        Any = 0,
        GachaDiscount = 1,
        ItemDetail = 2,
    }

    public enum RankMatchPlayer
    {
        Current = 0,
        Before = 1,
    }

    public enum VersusDraftSlot
    {
        PlayerLeader = 0,
        PlayerSlot2 = 1,
        PlayerSlot3 = 2,
        PlayerSlot4 = 3,
        PlayerSlot5 = 4,
        EnemyLeader = 5,
        EnemySlot2 = 6,
        EnemySlot3 = 7,
        EnemySlot4 = 8,
        EnemySlot5 = 9,
    }

    public enum PartyAttackTypes
    {
        Normal = 0,
        Quest = 1,
    }

    public enum RaidRescueStatusType
    {
        Yet = 0,
        Done = 1,
    }

    /// <summary>Whether an item's icon carries the badge of limited ones.</summary>
    public enum ItemViewTypes
    {
        HideLimitedIcon = 0,
        DisplayLimitedIcon = 1,
    }

    public enum eEntryCondition
    {
        EntryCondition = 0,
        SameUnit = 1,
        Used_WorldRaid = 2,
        Max = 3,
    }

    public enum GvGStatus
    {
        GVG_DECLARE = 0,
        GVG_BATTLE = 1,
        GVG_DECLARE_COOLTIME = 2,
        GVG_AGGREGATION = 3,
        GVG_FINISH = 4,
        GVG_BATTLE_COOLTIME = 5,
    }
}
