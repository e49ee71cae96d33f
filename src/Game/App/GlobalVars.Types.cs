/*
 * Declares the enums and small records that the shared values use. An enum field that nobody has
 * set holds 0, so the member numbered 0 is what readers see first; keep that in mind when
 * renumbering.
 */
namespace VIDA;

public static partial class GlobalVars
{
    public enum CoinListSelectionType
    {
        None = 0,
        EventShop = 1,
        ArenaShop = 2,
        MultiShop = 3,
    }

    public enum JobRankUpTypes
    {
        RankUp = 0,
        Unlock = 1,
        ClassChange = 2,
    }

    /// <summary>
    /// SelectedMultiPlayContinue starts as PENDING, so waiting for an answer differs from CANCEL.
    /// </summary>
    public enum EMultiPlayContinue
    {
        PENDING = 0,
        CONTINUE = 1,
        CANCEL = 2,
    }

    public enum EventQuestListType
    {
        EventQuest = 0,
        KeyQuest = 1,
        Tower = 2,
        RankingQuest = 3,
        BeginnerQuest = 4,
        Seiseki = 5,
        Babel = 6,
        EventQuestArchive = 7,
        DailyAndEnhance = 8,
        CombatPowerQuest = 9,
    }

    /// <summary>
    /// SelectedPurchaseType starts as Bundles, so that value alone doesn't prove that the player
    /// chose it.
    /// </summary>
    public enum PurchaseType
    {
        Bundles = 0,
        Gems = 1,
    }

    /// <summary>What the player wants a proposed party to be good at.</summary>
    public enum RecommendType
    {
        Total = 0,
        Attack = 1,
        Defence = 2,
        Magic = 3,
        Mind = 4,
        Speed = 5,
        AttackTypeSlash = 6,
        AttackTypeStab = 7,
        AttackTypeBlow = 8,
        AttackTypeShot = 9,
        AttackTypeMagic = 10,
        AttackTypeNone = 11,
        Hp = 12,
    }

    /// <summary>
    /// The parameters only give the fields their first values; the fields can be changed
    /// afterwards, and everybody who holds the object sees it.
    /// </summary>
    public class RecommendTeamSetting(RecommendType recommendedType, EElement recommendedElement)
    {
        public RecommendType recommendedType = recommendedType;
        public EElement recommendedElement = recommendedElement;
    }

    /// <summary>
    /// A class, so copies of the reference share one object; comparing before and after takes two
    /// instances.
    /// </summary>
    public class SummonCoinInfo
    {
        public int ConvertedSummonCoin;
        public int ReceivedStone;
        public int SummonCoinStock;
        public long Period;
        public long ConvertedDate;
    }
}
