/*
 * Declares the values that the game reads as its constants, from battle formulas and recovery to
 * shops, parties, guilds and duels. It holds data only: nothing here computes or checks a range.
 * The record is reached through the game manager's MasterParam, and code that may run early has to
 * allow for its absence, as GetMaxTeamCount does. Until filled, numbers without an initial value
 * are 0, switches false, and arrays and strings null.
 */
namespace VIDA;

/// <summary>The game's global constants: one record, filled first of all master data and only read afterwards.</summary>
public partial class FixParam
{
    // Battle formula coefficients.
    public int CriticalRate_Cri_Multiply;
    /// <summary>
    /// An int holds no fraction, so a ratio takes a multiplier and a divisor: 3 and 2 make one and
    /// a half. The divisor is 0 until filled, and integer division by 0 throws.
    /// </summary>
    public int CriticalRate_Cri_Division;
    public int CriticalRate_Luk_Multiply;
    public int CriticalRate_Luk_Division;
    public int MinCriticalDamageRate;
    /// <summary>
    /// Nothing here compares this with the minimum above; their order rests on the data.
    /// </summary>
    public int MaxCriticalDamageRate;
    public int HighGridAtkRate;
    public int HighGridDefRate;
    public int HighGridCriRate;
    public int DownGridAtkRate;
    public int DownGridDefRate;
    public int DownGridCriRate;
    public int ParalysedRate;
    public int PoisonDamageRate;
    public int BlindnessHitRate;
    public int BlindnessAvoidRate;
    public int BerserkAtkRate;
    public int BerserkDefRate;
    public int TokkouDamageRate;

    // Recovering counters and stamina.
    public int AbilityRankUpCountCoin;
    public int AbilityRankUpCountMax;
    public int AbilityRankUpCountRecoveryVal;
    /// <summary>
    /// As a long it widens a product with an int to 64 bits: 100000 times 86400 is 8640000000,
    /// which an int could not hold.
    /// </summary>
    public long AbilityRankUpCountRecoverySec;
    public int StaminaRecoveryCoin;
    public int StaminaRecoveryVal;
    public long StaminaRecoverySec;
    public int StaminaStockCap;
    public int StaminaAdd;
    public int StaminaAdd2;
    /// <summary>
    /// Null until filled, so a reader has to check for null as well as the length before indexing.
    /// </summary>
    public int[]? StaminaAddCost;
    public int CaveStaminaMax;
    public int CaveStaminaRecoveryVal;
    public long CaveStaminaRecoverySec;
    public int CaveStaminaStockCap;
    public int CaveStaminaAdd;
    public int[]? CaveStaminaAddCost;

    // Daily challenges.
    public int ChallengeArenaMax;
    public long ChallengeArenaCoolDownSec;
    public int ArenaMedalMultipler;
    public int ArenaCoinRewardMultipler;
    public int ArenaResetCooldownCost;
    public int[]? ArenaResetTicketCost;
    public int ChallengeTourMax;
    public int ChallengeMultiMax;

    // Gems and elements.
    public int AwakeRate;
    public int GemsGainNormalAttack;
    public int GemsGainSideAttack;
    public int GemsGainBackAttack;
    public int GemsGainWeakAttack;
    public int GemsGainCriticalAttack;
    public int GemsGainKillBonus;
    public int GemsGainDiffFloorCount;
    public int GemsGainDiffFloorMax;
    public int ElementResistUpRate;
    public int ElementResistDownRate;
    public int GemsGainValue;
    public int GemsBuffValue;
    public int GemsBuffTurn;

    // Shops, continues and evasion.
    public int[]? ShopUpdateTime;
    public int ContinueCoinCost;
    public int ContinueCoinCostMulti;
    public int ContinueCoinCostMultiTower;
    public int AvoidBaseRate;
    public int AvoidParamScale;
    public int MaxAvoidRate;

    // Paid products, gacha and purchases.
    public string[]? Products;
    /// <summary>
    /// Null until filled although the type doesn't say so, as with the other plain strings of this
    /// class.
    /// </summary>
    public string VipCardProduct;
    public int VipCardDate;
    public string PremiumProduct;
    public int FreeGachaGoldMax;
    public long FreeGachaGoldCoolDownSec;
    public long FreeGachaCoinCoolDownSec;
    public int BuyGoldCost;
    public int BuyGoldAmount;
    public int SupportCost;

    // Conditions, charge time and healing.
    public readonly Dictionary<EUnitCondition, int> DefaultCondTurns = new();
    public int RandomEffectMax;
    public int ChargeTimeMax;
    public int ChargeTimeDecWait;
    public int ChargeTimeDecMove;
    public int ChargeTimeDecAction;
    public int AddHitRateSide;
    public int AddHitRateBack;
    public int HpAutoHealRate;
    public int MpAutoHealRate;
    public int GoodSleepHpHealRate;
    public int GoodSleepMpHealRate;
    public int HpDyingRate;
    public int ZeneiSupportSkillRate;

    // Player state, caps and common pieces.
    public int BeginnerDays;
    public int ArtifactBoxCap;
    public string CommonPieceFire;
    public string CommonPieceWater;
    public string CommonPieceThunder;
    public string CommonPieceWind;
    public string CommonPieceShine;
    public string CommonPieceDark;
    public string CommonPieceAll;

    // Party sizes.
    public int PartyNumNormal;
    /// <summary>
    /// GetMaxTeamCount returns this as the number of teams for the editor's Event kind, and uses 5
    /// while the record is missing. A change here therefore shows in the party editor.
    /// </summary>
    public int PartyNumEvent;
    public int PartyNumMulti;
    public int PartyNumArenaAttack;
    public int PartyNumArenaDefense;
    public int PartyNumChQuest;
    public int PartyNumTower;
    /// <summary>
    /// The only field of this group that GetMaxTeamCount doesn't read.
    /// </summary>
    public int PartyNumVersus;
    public int PartyNumMultiTower;
    public int PartyNumOrdeal;
    public int PartyNumRaid;
    public int PartyNumGuildRaid;
    public int PartyNumExtra;
    public int PartyNumGvG;
    public int PartyNumWorldRaid;
    public int PartyNumBulkSkip;

    // Battle defaults and switches.
    public bool IsDisableSuspend;
    public int SuspendSaveInterval;
    public bool IsJobMaster;
    public int DefaultDeathCount;
    public int DefaultClockUpValue;
    public int DefaultClockDownValue;
    public int[]? EquipArtifactSlotUnlock;
    public int KnockBackHeight;
    public int ThrowHeight;

    // Artifact and equipment materials.
    public string[]? ArtifactRarePiece;
    public string ArtifactCommonPiece;
    public string[]? EquipCommonPiece;
    /// <summary>
    /// A separate array from the pieces above; nothing ties their lengths, so check both before
    /// using one index for the two.
    /// </summary>
    public int[]? EquipCommonPieceNum;
    public string[]? SoulCommonPiece;
    public int[]? EquipCommonPieceCost;
    public string[]? EquipCmn;

    // Ability points, friends, conditions and element assist.
    public int AudienceMax;
    public int AbilityRankUpPointMax;
    public int AbilityRankUpPointAddMax;
    public int AbilityRankupPointCoinRate;
    public int FirstFriendMax;
    public int FirstFriendCoin;
    public int CombinationRate;
    public int WeakUpRate;
    public int ResistDownRate;
    public int OrdealCT;
    public int EsaAssist;
    public int EsaResist;

    // Concept cards.
    public int CardSellMul;
    public int CardExpMul;
    public int CardMax;
    public int CardTrustMax;
    public int CardTrustPileUp;
    public string CardSellCoinItem;
    public int CardAwakeUnlockLevelCap;

    // Tobira.
    public int TobiraLvCap;
    public int TobiraUnitLvCapBonus;
    public string[]? TobiraUnlockElem;
    public string[]? TobiraUnlockBirth;

    // Status, draft and guild.
    public int IniValRec;
    public int GuerrillaVal;
    public int DraftSelectSeconds;
    public int DraftOrganizeSeconds;
    public int DraftPlaceSeconds;
    public int GuildCreateCost;
    public int GuildRenameCost;
    public int GuildEmblemCost;
    public int GuildInvestLimit;
    public int GuildDefaultMemberMax;
    public int GuildDefaultSubMasterMax;
    public int GuildEntryCoolTime;
    public int GuildInvestCoolTime;

    // Conversion, raid, beginner, repeat quests and card slot 2.
    public int ConvertRatePieceElement;
    public int ConvertRatePieceCommon;
    /// <summary>
    /// Starts at the largest long, so no time compares as later until the data sets one. Adding
    /// even 1 to that start would wrap to a negative number in unchecked arithmetic.
    /// </summary>
    public long RaidEffectiveTime = long.MaxValue;
    public int NonBeginnerLevel;
    public int MTSkipCost;
    public string GachaChangePieceCoinIname;
    public int AutoRepeatCountMax;
    public int AutoRepeatCoolTime;
    /// <summary>
    /// Until filled this is the category whose number is 0.
    /// </summary>
    public TobiraParam.Category ConceptcardSlot2UnlockTobira;
    public int[]? ConceptcardSlot2DecRate;

    // Properties.
    public int MultiRoomCommentMax { get; set; }
    /// <summary>
    /// This group consists of properties, unlike the fields around it: they can't be passed by ref,
    /// and reflection over public fields doesn't list them.
    /// </summary>
    public int MultiInviteCommentMax { get; set; }
    public int InspirationSkillLvUpRate { get; set; }
    public int InspirationSkillSlotMax { get; set; }
    public int[]? QuestResetCost { get; set; }
    public int RuneEnhNextNum { get; set; }
    public int RuneMaxEvoNum { get; set; }
    public int RuneStorageInit { get; set; }
    public int RuneStorageExpansion { get; set; }
    public int RuneStorageMax { get; set; }
    public int RuneStorageCoinCost { get; set; }
    public int StoryExChallengeMax { get; set; }
    public int StoryExResetMax { get; set; }
    /// <summary>
    /// A string, unlike RuneStorageCoinCost above, so it can't enter arithmetic as it stands.
    /// </summary>
    public string StoryExRsetCost { get; set; }
    public int WorldRaidDmgDropMax { get; set; }

    /// <summary>Beyond each of these levels, players hear the calls for help of stronger ones. Up to the first they hear none.</summary>
    public int[] RaidRescueLevels { get; set; }
    public int DuelMax { get; set; }
    public int DuelCoolTime { get; set; }
    public int DuelBasePoint { get; set; }
    public int DuelWinPoint { get; set; }
    public int DuelRestActPoint { get; set; }
    public int DuelBattlelHighRankerCoef { get; set; }
    public int DuelBattlelLowRankerCoef { get; set; }
    /// <summary>
    /// An int, unlike long spans such as StaminaRecoverySec: multiplied by 1000 as an int, it
    /// overflows from 2147484 on.
    /// </summary>
    public int DuelCalcRankingSec { get; set; }
    public int DuelDailyRankingViewMax { get; set; }
    public int DuelSeasonRankingViewMax { get; set; }

    // Conditions, matching, adventure, bonds, guild and point-quest rankings.
    public DateTime InvalidSkillEnableTime = DateTime.MaxValue;
    public int CondBombCostJewelRate;
    public int CondBombDupliMax;
    public int CondSlipDamageRate;
    public int CondSlipAttackRate;
    public int CondSlipHealCount;
    public int RankmatchPointRangeSub;
    public int RankmatchPointRangeAdd;
    public int CondFreezeRate;
    /// <summary>
    /// The earliest date as a start means that a test for "begun by now" passes until the data sets
    /// one. InvalidSkillEnableTime starts at the latest date, so there the same test fails.
    /// </summary>
    public DateTime AdvBeginAt = DateTime.MinValue;
    public int AdvLotteryNum;
    public string BondResetItem;
    /// <summary>
    /// Goes with the item named above; unfilled, the pair is 0 and null.
    /// </summary>
    public int BondResetItemNum;
    public int GuildMasterChgDay;
    public int GuildMemberChgDay;
    public int OneEnergyGoldCost;
    public int OneHourEnergyCost;
    public int PointQuestRankingDrawMax;
    /// <summary>
    /// Kept apart from the drawing limit above, and nothing here holds one within the other.
    /// </summary>
    public int PointQuestRankingLoadMax;
}
