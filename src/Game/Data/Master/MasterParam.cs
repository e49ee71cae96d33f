/*
 * Holds the design data as tables in fields and controls how they are filled. Each way of loading
 * hands this store to a MasterFill, which writes the tables; Loaded then closes the store to
 * further data. SetDeserializeTime has to come before loading and CacheReferences after it,
 * because units look up records in the other tables. Tables declared nullable are null until they
 * are filled, so readers must allow for that. The tables belong to one store, while the progress
 * values are static and shared by all stores.
 */
namespace VIDA;

/// <summary>
/// The one store of all design records. A loading node fills it once; afterwards every screen and the battle ask it by key.
/// The records it hands out are its own: read them, never change them.
/// </summary>
public partial class MasterParam
{
    /// <summary>Missions that were over long before this moment are not loaded.</summary>
    internal DateTime mDeserializeTime = DateTime.MinValue;

    /// <summary>Whether a file is being loaded, and how far that is. Read by the progress window while another thread works.</summary>
    public static bool IsLoading { get; private set; }
    /// <summary>
    /// Goes back to 0 when a load with a language begins, but is not reset at its end, so it means
    /// something only together with IsLoading. The setter is internal so that code outside this
    /// class can report progress.
    /// </summary>
    public static float LoadingProgress { get; internal set; }

    /// <summary>A loaded store ignores further data: whoever wants it anew needs a new store.</summary>
    public bool Loaded { get; set; }

    /// <summary>Takes over the data of a file, with texts in the given language.</summary>
    public bool Deserialize(string language, JSON_MasterParam json)
    {
        // True here says that the store counts as loaded, not that this json was used. The json is
        // not even looked at.
        if (Loaded) return true;
        // The order matters to a window that polls from another thread: with the flag set first,
        // it could show the new load with the last load's figure.
        LoadingProgress = 0;
        IsLoading = true;
        // A failed load leaves Loaded false, so the same store can be tried again. This drops what
        // an earlier attempt may have put here.
        mLocalNotificationParam = null;
        // The language picks the texts. The overload without one passes null instead and so keeps
        // the texts that came with the data.
        var fill = new MasterFill(this, json, language);
        try
        {
            // An exception from here still reaches the caller. It skips RunLast and leaves Loaded
            // false, though some tables may already be filled.
            fill.Run();
        }
        finally
        {
            // Stands in finally so that a failed load also ends the loading state; otherwise the
            // progress window would go on waiting for it.
            IsLoading = false;
        }
        // Runs when IsLoading is already false but Loaded is not yet true. If it throws, the store
        // still counts as not loaded, and the next call fills it anew.
        fill.RunLast();
        // Comes last because it shuts the door: set any sooner, a load that failed halfway would
        // pass for a complete one and a second attempt would be ignored.
        Loaded = true;
        return true;
    }

    /// <summary>Takes over data that the server sent, with the texts it has.</summary>
    public bool Deserialize(JSON_MasterParam json)
    {
        // The result can be dropped, since Deserialize2 returns true on both of its paths. A
        // failure shows as an exception, never as false.
        Deserialize2(json);
        return true;
    }

    /// <summary>
    /// Does the filling for data without a language. Unlike the other path it leaves IsLoading
    /// alone and does not call RunLast, so a step added to RunLast has no effect here.
    /// </summary>
    public bool Deserialize2(JSON_MasterParam json)
    {
        if (Loaded) return true;
        new MasterFill(this, json, null).Run();
        Loaded = true;
        return true;
    }

    /// <summary>Lets every unit find its jobs and equipment, once all tables are there.</summary>
    public void CacheReferences()
    {
        // A missing unit table counts as empty, so a call before loading does nothing and raises
        // no error. Neither Deserialize calls this; the caller has to do it after the load.
        foreach (var unit in mUnitParam ?? []) unit.CacheReferences(this);
    }

    /// <summary>
    /// Must be called before Deserialize, because a loaded store reads no more missions. With the
    /// default, DateTime.MinValue, no end date can lie before the limit, so none is dropped for its
    /// age.
    /// </summary>
    public void SetDeserializeTime(DateTime time) => mDeserializeTime = time;

    public void DumpLoadedLog()
    {
    }

    public void DebugLogError(string msg)
    {
    }

    /// <summary>
    /// Exists from the start and is never replaced, so it needs no null check. Until loading fills
    /// it, it holds just what its constructor gave it.
    /// </summary>
    internal readonly FixParam mFixParam = new();
    internal LocalNotificationParam? mLocalNotificationParam;

    // Units, jobs, skills.
    internal List<UnitParam>? mUnitParam;
    /// <summary>
    /// Finds a unit by key without walking mUnitParam. List and index have to describe the same
    /// units, so a change in how one is filled must be carried over to the other. The same goes for
    /// the other pairs of list and dictionary below.
    /// </summary>
    internal Dictionary<string, UnitParam>? mUnitDictionary;
    internal List<UnitJobOverwriteParam>? mUnitJobOverwriteParam;
    /// <summary>
    /// Takes two keys in turn. A first key without overwrites need not have an inner dictionary, so
    /// either look-up can miss and both have to be tested.
    /// </summary>
    internal Dictionary<string, Dictionary<string, UnitJobOverwriteParam>>? mUnitJobOverwriteDictionary;
    internal List<SkillParam>? mSkillParam;
    internal Dictionary<string, SkillParam>? mSkillDictionary;
    internal Dictionary<string, BuffEffectParam>? mBuffEffectDictionary;
    internal Dictionary<string, CondEffectParam>? mCondEffectDictionary;
    internal List<AbilityParam>? mAbilityParam;
    internal Dictionary<string, AbilityParam>? mAbilityDictionary;
    internal List<JobParam>? mJobParam;
    /// <summary>
    /// Starts empty, not null like mJobParam above it. Before loading, a look-up here simply
    /// misses, while walking the list would throw.
    /// </summary>
    internal Dictionary<string, JobParam> mJobParamDict = new();
    internal List<JobSetParam>? mJobSetParam;
    internal Dictionary<string, JobSetParam>? mJobsetDictionary;
    /// <summary>
    /// A key leads to a list because several job sets can share it; mJobsetDictionary holds a
    /// single record for a key.
    /// </summary>
    internal Dictionary<string, List<JobSetParam>>? mJobsetTargetDictionary;
    internal List<GrowParam>? mGrowParam;
    internal List<RarityParam>? mRarityParam;
    internal StatusCoefficientParam? mStatusCoefficient;
    internal Dictionary<string, UnitGroupParam>? mUnitGroup;
    internal Dictionary<string, JobGroupParam>? mJobGroup;
    internal List<UnitSameGroupParam>? mUnitSameGroup;
    internal Dictionary<string, UnitUnlockTimeParam>? mUnitUnlockTimeParam;
    internal List<QuestClearUnlockUnitDataParam>? mUnlockUnitDataParam;
    internal Dictionary<string, UnitRentalNotificationParam> mUnitRentalNotificationParams = new();
    internal Dictionary<string, UnitRentalParam> mUnitRentalParams = new();
    internal List<DynamicTransformUnitParam>? mDynamicTransformUnitParam;

    // What skills refer to.
    internal List<CollaboSkillParam>? mCollaboSkillParam;
    internal Dictionary<string, CustomTargetParam>? mCustomTarget;
    internal SkillAbilityDeriveParam[]? mSkillAbilityDeriveParam;
    /// <summary>
    /// Starts empty and can be walked at any time, whereas the array above it has to be checked for
    /// null first.
    /// </summary>
    internal List<SkillAbilityDeriveData> mSkillAbilityDerives = new();
    internal List<SkillMotionParam>? mSkillMotionParam;
    internal List<DependStateSpcEffParam>? mDependStateSpcEffParam;
    internal List<ProtectSkillParam>? mProtectSkillParams;
    internal List<SkillAdditionalParam>? mSkillAdditionalList;
    internal List<SkillAntiShieldParam>? mSkillAntiShieldList;
    internal List<SkillRevivalParam>? mSkillRevivalList;
    internal List<SkillAutoHpJudgeParam>? mSkillAutoHpJudgeList;
    internal List<SkillCriticalHealParam>? mSkillCriticalHealList;
    internal List<SkillDuplicateResetParam>? mSkillDuplicateResetList;
    internal List<SkillBuffEffectParam>? mSkillBuffEffectParams;
    /// <summary>
    /// Filled through AddSafe, it keeps the first record of a key. Writing through the indexer
    /// would replace that record instead.
    /// </summary>
    internal ParamDictionary<string, SkillManipulateParam>? mSkillManipulateParam;
    internal ParamDictionary<string, SkillManipulatePierceParam>? mSkillManipulatePierceParam;

    // Battlefield.
    internal List<AIParam>? mAIParam;
    internal List<GeoParam>? mGeoParam;
    internal List<TrickParam>? mTrickParam;
    internal List<BreakObjParam>? mBreakObjParam;
    internal List<WeatherParam>? mWeatherParam;

    // Items, artifacts, equipment.
    internal List<ItemParam>? mItemParam;
    internal Dictionary<string, ItemParam>? mItemDictionary;
    internal List<ArtifactParam>? mArtifactParam;
    internal Dictionary<string, ArtifactParam>? mArtifactDictionary;
    internal List<WeaponParam>? mWeaponParam;
    internal List<RecipeParam>? mRecipeParam;
    internal Dictionary<string, RecipeParam>? mRecipeDictionary;
    internal RecommendedArtifactList? mRecommendedArtifactList;
    internal Dictionary<string, InspSkillParam>? mInspSkillDictionary;
    internal List<InspSkillLvUpCostParam>? mInspSkillLvUpCostParam;
    /// <summary>
    /// The key is a number but not a position: keys may have gaps, so test for one with TryGetValue
    /// instead of counting through them.
    /// </summary>
    internal Dictionary<int, InspSkillCostParam>? mInspSkillOpenCostDictionary;
    internal Dictionary<int, InspSkillCostParam>? mInspSkillResetCostDictionary;
    internal ParamDictionary<string, TruthEquipmentParam>? mTruthEquipmentDict;
    internal ParamDictionary<string, TruthEquipmentRecipeParam>? mTruthEquipmentRecipeDict;
    internal ParamDictionary<string, TruthEquipmentStatusParam>? mTruthEquipmentStatusDict;
    internal ParamDictionary<string, TruthEquipmentAbilityParam>? mTruthEquipmentAbilityDict;

    // Level tables: entry i belongs to level i + 1 unless the look-up says otherwise.
    internal int[]? mPlayerExpTbl;
    internal PlayerParam[]? mPlayerParamTbl;
    internal int[]? mUnitExpTbl;
    internal int[]? mArtifactExpTbl;
    internal int[]? mAbilityExpTbl;
    internal int[]? mAwakePieceTbl;
    internal int[]? mTowerRankTbl;
    internal int[]? mMultiLimitUnitLv;
    /// <summary>
    /// A rectangular array, so its rows all have the same width and Length counts every cell. A
    /// table of 5 by 40 has a Length of 200; loops need GetLength(0) and GetLength(1).
    /// </summary>
    internal int[,]? mConceptCardLvTbl;
    internal int[]? mConceptCardSellCoinRate;

    // Cards, doors, bonds, runes.
    internal List<ConceptCardParam>? mConceptCard;
    internal Dictionary<string, ConceptCardParam>? mConceptCardDict;
    /// <summary>
    /// Several cards can stand under one key, so the answer is a list to walk, where
    /// mConceptCardDict gives one card.
    /// </summary>
    internal Dictionary<string, List<ConceptCardParam>>? mConceptCardGroup;
    internal Dictionary<string, ConceptCardConditionsParam>? mConceptCardConditions;
    internal Dictionary<string, ConceptCardTrustRewardParam>? mConceptCardTrustReward;
    internal List<ConceptCardLsBuffCoefParam>? mConceptCardLsBuffCoefParam;
    /// <summary>
    /// Readonly, like the four Tobira tables that follow. They have to be filled by adding to these
    /// objects, as a readonly field can't be passed by ref to helpers such as RecordTable.Refill.
    /// </summary>
    internal readonly List<TobiraParam> mTobiraParam = new();
    internal readonly Dictionary<TobiraParam.Category, TobiraCategoriesParam> mTobiraCategoriesParam = new();
    internal readonly List<TobiraCondsParam> mTobiraCondParam = new();
    internal readonly Dictionary<string, TobiraCondsUnitParam> mTobiraCondUnitParam = new();
    internal readonly List<TobiraRecipeParam> mTobiraRecipeParam = new();
    internal List<TobiraEnhanceMaxItemParam>? mTobiraEnhanceMaxItemParams;
    internal List<BondGroupParam>? mBondGroupParams;
    internal List<BondGroupBuffParam>? mBondGroupBuffParams;
    internal List<BondPieceParam>? mBondPieceParams;
    internal List<BondSubPieceParam>? mBondSubPieceParams;
    internal List<BondRecipeParam>? mBondRecipeParams;
    internal List<BondMissionParam>? mBondMissionParams;
    internal List<RuneParam>? mRuneParam;
    internal Dictionary<string, RuneParam>? mRuneParamDict;
    internal List<RuneLotteryBaseState>? mRuneLotteryBaseState;
    internal List<RuneLotteryEvoState>? mRuneLotteryEvoState;
    internal List<RuneLotteryEvoStatePack>? mRuneLotteryEvoStatePack;
    internal List<RuneMaterial>? mRuneMaterial;
    internal List<RuneCost>? mRuneCost;
    internal List<RuneSetEff>? mRuneSetEff;

    // Missions and titles.
    internal TrophyCategoryParam[]? mTrophyCategory;
    internal ChallengeCategoryParam[]? mChallengeCategory;
    internal TrophyParam[]? mTrophy;
    internal TrophyParam[]? mChallenge;
    internal Dictionary<string, TrophyParam>? mTrophyInameDict;
    /// <summary>
    /// Groups objectives by the condition they count, so that an event has to look only at those of
    /// its own type and not at all missions. A type without objectives may have no entry.
    /// </summary>
    internal Dictionary<TrophyConditionTypes, TrophyObjective[]>? mTrophyDict;
    internal Dictionary<string, TrophyStarMissionRewardParam>? mTrophyStarMissionRewardDict;
    internal Dictionary<string, TrophyStarMissionParam>? mTrophyStarMissionDict;
    internal EventMilestoneCategoryParam[]? mEventMilestoneCategories;
    internal EventMilestoneParam[]? mEventMilestones;
    internal AutoRepeatQuestBoxParam[]? mAutoRepeatQuestBoxParams;
    internal List<AwardParam>? mAwardParam;
    internal Dictionary<string, AwardParam>? mAwardDictionary;
    internal UnlockParam[]? mUnlock;

    // Shops, payment, summoning.
    internal List<ShopParam>? mShopParam;
    internal VipParam[]? mVip;
    internal PremiumParam[]? mPremium;
    internal ParamDictionary<string, BuyCoinProductParam> mBuyCoinProductDict = new();
    internal List<BuyCoinShopParam>? mBuyCoinShopParam;
    internal List<BuyCoinRewardParam>? mBuyCoinRewardParam;
    /// <summary>
    /// This index and the next hold the same type of record for the two directions of a conversion.
    /// Going there and back need not return the first id: if a and b both lead to c, c leads back
    /// to just one of them.
    /// </summary>
    internal readonly ParamDictionary<string, BuyCoinProductConvertParam> mBuyCoinProductConvert_auID_to_commonID_Dict = new();
    internal readonly ParamDictionary<string, BuyCoinProductConvertParam> mBuyCoinProductConvert_commonID_to_auID_Dict = new();
    internal BuyCoinHotDealParamDatas mBuyCoinHotDealParam = new();
    internal List<BuyCoinStepUpParam>? mBuyCoinStepUpParam;
    internal CoinBuyUseBonusParam[]? mCoinBuyUseBonusParam;
    internal CoinBuyUseBonusRewardSetParam[]? mCoinBuyUseBonusRewardSetParam;
    internal CoinBuyUseBonusRewardParam[]? mCoinBuyUseBonusRewardParam;
    internal List<ExpansionPurchaseParam>? mExpansionPurchaseParams;
    internal Dictionary<string, List<string>> mExpansionPurchaseQuestParams = new();
    internal Dictionary<string, DrawCardRewardParam> mDrawCardRewardDict = new();
    internal Dictionary<string, DrawCardParam> mDrawCardDict = new();
    internal List<UnitPieceShopParam>? mUnitPieceShop;
    internal List<UnitPieceShopGroupParam>? mUnitPieceShopGroup;
    internal ConvertUnitPieceExcludeParam[]? mConvertUnitPieceExcludeParam;
    internal Dictionary<string, ResetCostParam> mResetCostParams = new();

    // Versus, arena, towers, raids, guilds, friends, events.
    internal List<VersusMatchingParam>? mVersusMatching;
    internal List<VersusMatchCondParam>? mVersusMatchCond;
    internal List<ArenaRewardParam>? mArenaRewardParams;
    internal Dictionary<string, TowerScoreParam[]>? mTowerScores;
    internal Dictionary<string, FriendPresentItemParam>? mFriendPresentItemParam;
    internal List<RaidPeriodParam>? mRaidPeriodParam;
    internal List<RaidPeriodTimeParam>? mRaidPeriodTimeParam;
    internal List<RaidAreaParam>? mRaidAreaParam;
    internal List<RaidBossParam>? mRaidBossParam;
    internal List<RaidBattleRewardParam>? mRaidBattleRewardParam;
    internal List<RaidBeatRewardParam>? mRaidBeatRewardParam;
    internal List<RaidDamageRatioRewardParam>? mRaidDamageRatioRewardParam;
    internal List<RaidDamageAmountRewardParam>? mRaidDamageAmountRewardParam;
    internal List<RaidAreaClearRewardParam>? mRaidAreaClearRewardParam;
    internal List<RaidCompleteRewardParam>? mRaidCompleteRewardParam;
    internal List<RaidRewardParam>? mRaidRewardParam;
    internal List<GuildEmblemParam>? mGuildEmblemParam;
    internal Dictionary<string, GuildEmblemParam>? mGuildEmblemDictionary;
    internal List<GuildFacilityParam>? mGuildFacilityParam;
    internal Dictionary<string, GuildFacilityParam>? mGuildFacilityDictionary;
    internal GuildFacilityLvParam[]? mGuildFacilityLvParam;
    internal List<GuildTrainingUnit>? mGuildTrainingUnit;
    internal List<GuildTrainingEnergyLimit>? mGuildTrainingEnergyLimit;
    internal List<GuildTrainingEnergyItem>? mGuildTrainingEnergyItems;
    internal List<GuildTrainingCampaign>? mGuildTrainingCampaign;
    internal GuildAttendParam[]? mGuildAttendParams;
    internal List<GuildAttendRewardParam>? mGuildAttendRewardParams;
    internal GuildRoleBonusParam[]? mGuildRoleBonusParams;
    internal List<GuildRoleBonusRewardParam>? mGuildRoleBonusRewardParams;
    internal GuildSearchFilterParam[]? mGuildSeartchFilterParams;
    internal GuildTrophyParam[]? mGuildTrophy;
    /// <summary>
    /// Shares its record type with mTrophyCategory but is a table of its own, so guild categories
    /// don't turn up among the others.
    /// </summary>
    internal TrophyCategoryParam[]? mGuildTrophyCategory;
    internal Dictionary<string, GuildTrophyParam>? mGuildTrophyInameDict;
    internal List<GenesisParam>? mGenesisParam;

    // Screens.
    internal JSON_StreamingMovie[]? mStreamingMovies;
    internal BannerParam[]? mBanner;
    internal LoginInfoParam[]? mLoginInfoParam;
    internal TipsParam[]? mTipsParam;
    internal HighlightParam[]? mHighlightParam;
    internal TwitterMessageParam[]? mTwitterMessageParams;
    internal FilterConceptCardParam[]? mFilterConceptCardParams;
    internal FilterRuneParam[]? mFilterRuneParams;
    internal FilterUnitParam[]? mFilterUnitParams;
    internal FilterArtifactParam[]? mFilterArtifactParams;
    internal SortRuneParam[]? mSortRuneParams;
    internal List<JukeBoxParam>? mJukeBoxParams;
    internal List<JukeBoxSectionParam>? mJukeBoxSectionParams;
    internal List<ReplaceSprite>? mRepraseSprite;
    internal List<ExternalVideoLinkParam>? mExternalVideoLinkParams;
}
