/*
 * Turns the tables of json into the records, lists and dictionaries of store, one group of tables
 * to a method. FillUnits reads constants, units, skills and abilities and then calls FillItems and
 * FillJobs, which rely on the units being there. Helpers such as Append, Merge, Renew and Index
 * get a table with a callback that reads one row, and often another that names the record or files
 * it. The field language steers the reading throughout: null means plain data, anything else
 * localised data, whose texts are read with the language and whose records may replace earlier
 * ones.
 */
namespace VIDA;

internal sealed partial class MasterFill
{
    private void FillUnits()
    {
        // Without a row of constants the fill stops here with an exception, before any unit is
        // read. Only the first row counts.
        if (Of(json.Fix) is not { Length: > 0 }) throw new InvalidDataException("There are no global constants.");
        store.mFixParam.Deserialize(json.Fix[0]);

        // A dictionary from an earlier fill is kept along with its entries, and Enter settles who
        // wins a name. Without a Unit table a missing dictionary stays null, so the length is read
        // only after the null test.
        store.mUnitDictionary ??= json.Unit == null ? null : new Dictionary<string, UnitParam>(json.Unit.Length);
        Append(ref store.mUnitParam, json.Unit, (UnitParam unit, JSON_UnitParam row) =>
        {
            if (language == null) unit.Deserialize(row);
            else unit.Deserialize(language, row);
        }, unit => Enter(store.mUnitDictionary!, unit.iname, unit));
        Progress(0.2f);

        store.mUnitJobOverwriteDictionary ??= json.UnitJobOverwrite == null ? null : [];
        // The index has two levels, unit and then job. A pair that comes twice keeps its first
        // record in the index.
        Append(ref store.mUnitJobOverwriteParam, json.UnitJobOverwrite, (param, row) => param.Deserialize(row), param =>
        {
            var units = store.mUnitJobOverwriteDictionary!;
            if (!units.TryGetValue(param.mUnitIname, out var jobs)) units[param.mUnitIname] = jobs = [];
            jobs.TryAdd(param.mJobIname, param);
        });

        store.mSkillDictionary ??= json.Skill == null ? null : new Dictionary<string, SkillParam>(json.Skill.Length);
        Append(ref store.mSkillParam, json.Skill, (SkillParam skill, JSON_SkillParam row) =>
        {
            if (language == null) skill.Deserialize(row);
            else skill.Deserialize(language, row);
        }, skill => Enter(store.mSkillDictionary!, skill.iname, skill));
        // This is handed the complete list, so it has to wait until the last skill is read.
        if (json.Skill != null) SkillParam.UpdateReplaceSkill(store.mSkillParam!);

        Index(ref store.mBuffEffectDictionary, json.Buff, buff => buff.iname, (buff, row) => buff.Deserialize(row));
        Index(ref store.mCondEffectDictionary, json.Cond, cond => cond.iname, (cond, row) => cond.Deserialize(row));

        store.mAbilityDictionary ??= json.Ability == null ? null : new Dictionary<string, AbilityParam>(json.Ability.Length);
        // Abilities go in by TryAdd, so the earlier record keeps its name even for localised data,
        // unlike units and skills, which go through Enter.
        Append(ref store.mAbilityParam, json.Ability, (AbilityParam ability, JSON_AbilityParam row) =>
        {
            if (language == null) ability.Deserialize(row);
            else ability.Deserialize(language, row);
        }, ability => store.mAbilityDictionary!.TryAdd(ability.iname, ability));
        Progress(0.7f);

        // Units come before items and jobs: AddUnitItems walks the unit dictionary, and
        // AddClassChange hangs job sets on units.
        FillItems();
        FillJobs();
        Progress(1);
    }

    private void FillItems()
    {
        store.mItemDictionary ??= json.Item == null ? null : new Dictionary<string, ItemParam>(json.Item.Length);
        Append(ref store.mItemParam, json.Item, (ItemParam item, JSON_ItemParam row) =>
        {
            if (language == null) item.Deserialize(row);
            else item.Deserialize(language, row);
            // The number follows the place of the row in the table, counted from 1: entry 0 gives
            // no 1, entry 41 gives no 42.
            item.no = entry + 1;
        }, item => Enter(store.mItemDictionary!, item.iname, item));
        // The unit items are made only once the table is through, because they borrow icons from
        // its items. They go into the dictionary alone, not into mItemParam, and so have no number
        // from a row.
        if (json.Item != null) AddUnitItems();

        store.mArtifactDictionary ??= json.Artifact == null ? null : new Dictionary<string, ArtifactParam>(json.Artifact.Length);
        // Merge is given the name of both the row and the record, so the two can be matched;
        // Append gets no such key. The dictionary keeps the first artifact of a name.
        Merge(ref store.mArtifactParam, json.Artifact, row => row.iname, artifact => artifact.iname, (artifact, row) =>
        {
            if (language == null) artifact.Deserialize(row);
            else artifact.Deserialize(language, row);
        }, artifact => store.mArtifactDictionary!.TryAdd(artifact.iname, artifact));
        Append(ref store.mWeaponParam, json.Weapon, (weapon, row) => weapon.Deserialize(row));

        // Localised data starts a new recipe dictionary. TryAdd below never replaces an entry, so
        // in a dictionary that was kept the recipes of an earlier fill would hold on to their
        // names.
        if (json.Recipe != null && (language != null || store.mRecipeDictionary == null))
            store.mRecipeDictionary = new Dictionary<string, RecipeParam>(json.Recipe.Length);
        Append(ref store.mRecipeParam, json.Recipe, (recipe, row) => recipe.Deserialize(row),
            recipe => store.mRecipeDictionary!.TryAdd(recipe.iname, recipe));
    }

    private void FillJobs()
    {
        Append(ref store.mJobParam, json.Job, (job, row) =>
        {
            // The job is filed before it is read, under the row's name because its own is not set
            // yet. It can thus be found in the store while Deserialize works with that store. A
            // later row of the same name takes the entry over.
            store.mJobParamDict[row.iname] = job;
            if (language == null) job.Deserialize(row, store);
            else job.Deserialize(language, row, store);
        });
        if (json.Job != null)
        {
            // Both calls depend on the finished job table: the first is given the whole list, and
            // the second drops job lists that MapEffectParam holds from before.
            JobParam.UpdateCache(store.mJobParam!);
            MapEffectParam.ForgetHaveJobLists();
        }

        if (json.JobSet == null) return;
        store.mJobsetDictionary ??= new Dictionary<string, JobSetParam>(json.JobSet.Length);
        store.mJobsetTargetDictionary ??= new Dictionary<string, List<JobSetParam>>();
        Append(ref store.mJobSetParam, json.JobSet, (set, row) => set.Deserialize(row), set =>
        {
            // A set whose iname is taken stays out of this dictionary but still goes on to
            // AddClassChange if it names a target unit.
            store.mJobsetDictionary.TryAdd(set.iname, set);
            if (!string.IsNullOrEmpty(set.target_unit)) AddClassChange(set);
        });
    }

    /// <summary>
    /// Fills growth, AI, terrain, rarity, shops and the plain number tables. Growth records are
    /// matched by type, AI and geo records by iname, so that Merge can pair a row with a record.
    /// </summary>
    private void FillLevels()
    {
        Merge(ref store.mGrowParam, json.Grow, row => row.type, grow => grow.type, (grow, row) => grow.Deserialize(row));
        Merge(ref store.mAIParam, json.AI, row => row.iname, ai => ai.iname, (ai, row) => ai.Deserialize(row));
        Merge(ref store.mGeoParam, json.Geo, row => row.iname, geo => geo.iname, (geo, row) =>
        {
            if (language == null) geo.Deserialize(row);
            else geo.Deserialize(language, row);
        });
        Append(ref store.mRarityParam, json.Rarity, (rarity, row) => rarity.Deserialize(row));
        FillShops();
        MasterRows.ToArray(ref store.mPlayerParamTbl, Of(json.Player), (param, row) => param.Deserialize(row));
        Copy(ref store.mPlayerExpTbl, json.PlayerLvTbl);
        Copy(ref store.mUnitExpTbl, json.UnitLvTbl);
        Copy(ref store.mArtifactExpTbl, json.ArtifactLvTbl);
        Copy(ref store.mAbilityExpTbl, json.AbilityRank);
        Copy(ref store.mAwakePieceTbl, json.AwakePieceTbl);
        // A new record is made on every fill, so without a row the defaults of
        // LocalNotificationParam apply rather than values from an earlier fill. Only the first row
        // is used.
        store.mLocalNotificationParam = new LocalNotificationParam();
        if (Of(json.LocalNotification) is { Length: > 0 } notes)
        {
            store.mLocalNotificationParam.msg_stamina = notes[0].msg_stamina;
            store.mLocalNotificationParam.iOSAct_stamina = notes[0].iOSAct_stamina;
            store.mLocalNotificationParam.limitSec_stamina = notes[0].limitSec_stamina;
        }
    }

    /// <summary>Shops go by their place. Localised data reads those that stand there again.</summary>
    private void FillShops()
    {
        if (Of(json.Shop) == null) return;
        store.mShopParam ??= new List<ShopParam>(json.Shop.Length);
        foreach (var row in Each(json.Shop))
        {
            // With 3 shops in the list and 5 localised rows, entries 0 to 2 are read into the
            // shops that stand there, and 3 and 4 are added. Plain data adds all 5. Reading in
            // place keeps the same ShopParam objects, so references to them stay good, but it
            // relies on both tables having the same order.
            if (language != null && entry < store.mShopParam.Count) store.mShopParam[entry].Deserialize(row);
            else store.mShopParam.Add(New(row, (ShopParam shop, JSON_ShopParam source) => shop.Deserialize(source)));
        }
    }

    /// <summary>
    /// Fills what has to do with purchases, unlocks, banners, awards and login notices. The
    /// callbacks given to Accept hand back the result of Deserialize.
    /// </summary>
    private void FillPayment()
    {
        Accept(ref store.mUnlock, json.Unlock, (param, row) => param.Deserialize(row));
        Accept(ref store.mVip, json.Vip, (param, row) => param.Deserialize(row));
        Accept(ref store.mPremium, json.Premium, (param, row) => param.Deserialize(row));
        BuyCoinProductParam.Deserialize(ref store.mBuyCoinProductDict!, Of(json.BuyCoinProduct));
        RecordTable.Replace(ref store.mBuyCoinShopParam, Of(json.BuyCoinShop), (param, row) => param.Deserialize(row));
        RecordTable.Replace(ref store.mBuyCoinRewardParam, Of(json.BuyCoinReward), (param, row) => param.Deserialize(row));
        foreach (var row in Each(Of(json.BuyCoinProductConvert) ?? []))
        {
            var convert = new BuyCoinProductConvertParam();
            // A row that Deserialize turns down goes into neither dictionary, so the two stay in
            // step.
            if (!convert.Deserialize(row)) continue;
            // One record is filed under both of its names, so an ID can be translated in either
            // direction.
            store.mBuyCoinProductConvert_auID_to_commonID_Dict.AddSafe(convert.Name, convert);
            store.mBuyCoinProductConvert_commonID_to_auID_Dict.AddSafe(convert.Convert, convert);
        }
        store.mBuyCoinHotDealParam.Deserialize(Of(json.BuyCoinHotDeal));
        BuyCoinStepUpParam.Deserialize(ref store.mBuyCoinStepUpParam, Of(json.BuyCoinStepUp));
        MasterRows.ToArray(ref store.mStreamingMovies, Of(json.Mov), (movie, row) => (movie.alias, movie.path) = (row.alias, row.path));
        Accept(ref store.mBanner, json.Banner, (BannerParam param, JSON_BannerParam row) =>
            language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        Renew(ref store.mUnlockUnitDataParam, json.QuestClearUnlockUnitData, (param, row) => param.Deserialize(row));
        // The same pattern as for artifacts: the dictionary is kept between fills, and the first
        // award of a name stays in it.
        store.mAwardDictionary ??= json.Award == null ? null : new Dictionary<string, AwardParam>(json.Award.Length);
        Merge(ref store.mAwardParam, json.Award, row => row.iname, award => award.iname, (award, row) =>
        {
            if (language == null) award.Deserialize(row);
            else award.Deserialize(language, row);
        }, award => store.mAwardDictionary!.TryAdd(award.iname, award));
        Accept(ref store.mLoginInfoParam, json.LoginInfo, (param, row) => param.Deserialize(row));
    }

    /// <summary>
    /// Fills what battles and versus play need: joint skills, traps, breakable objects, matching,
    /// arena and tower rewards, weather. The discards in the callbacks turn a conditional
    /// expression into a statement; what Deserialize returns is dropped there and does not decide
    /// whether a row counts.
    /// </summary>
    private void FillBattlefield()
    {
        Renew(ref store.mCollaboSkillParam, json.CollaboSkill, (param, row) => param.Deserialize(row));
        // The update takes the whole list, so it follows the table and is left out when json has
        // none.
        if (json.CollaboSkill != null) CollaboSkillParam.UpdateCollaboSkill(store.mCollaboSkillParam!);
        Renew(ref store.mTrickParam, json.Trick, (TrickParam param, JSON_TrickParam row) =>
            _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        Renew(ref store.mBreakObjParam, json.BreakObj, (BreakObjParam param, JSON_BreakObjParam row) =>
            _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        Renew(ref store.mVersusMatching, json.VersusMatchKey, (param, row) => param.Deserialize(row));
        Renew(ref store.mVersusMatchCond, json.VersusMatchCond, (param, row) => param.Deserialize(row));
        ArenaRewardParam.Deserialize(ref store.mArenaRewardParams, Of(json.ArenaRankResult));
        if (Of(json.TowerScore) != null)
        {
            // Tower scores start from an empty dictionary whenever the table is there. A name that
            // comes twice keeps its first thresholds, although those of the later row are read as
            // well.
            store.mTowerScores = new Dictionary<string, TowerScoreParam[]>(json.TowerScore.Length);
            foreach (var row in Each(json.TowerScore))
                store.mTowerScores.TryAdd(row.iname, MasterRows.Each<TowerScoreParam, JSON_TowerScoreThreshold>(
                    row.threshold_vals, (score, threshold) => score.Deserialize(threshold)));
        }
        Copy(ref store.mTowerRankTbl, json.TowerRank);
        Copy(ref store.mMultiLimitUnitLv, json.MultilimitUnitLv);
        // Only localised data asks for unique names here; the other calls of Index leave that
        // argument at its default.
        Index(ref store.mFriendPresentItemParam, json.FriendPresentItem, param => param.iname,
            (FriendPresentItemParam param, JSON_FriendPresentItemParam row) =>
                _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row), unique: language != null);
        Renew(ref store.mWeatherParam, json.Weather, (WeatherParam param, JSON_WeatherParam row) =>
            _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        Index(ref store.mUnitUnlockTimeParam, json.UnitUnlockTime, param => param.iname, (param, row) => param.Deserialize(row));
    }

    /// <summary>
    /// Fills the Tobira tables and the concept cards with what hangs on them. The order matters
    /// from the cards on: groups are resolved against the card dictionary, limit-up items against
    /// cards and groups, and FillDerivations closes the method.
    /// </summary>
    private void FillCards()
    {
        // Tobira records are added to collections the store already has, and nothing here empties
        // them first. The lists grow with each fill, while the keyed collections keep the first
        // record of a key.
        foreach (var row in Each(Of(json.Tobira) ?? []))
            store.mTobiraParam.Add(New(row, (TobiraParam param, JSON_TobiraParam source) => param.Deserialize(source)));
        foreach (var row in Each(Of(json.TobiraCategories) ?? []))
        {
            var category = New(row, (TobiraCategoriesParam param, JSON_TobiraCategoriesParam source) => param.Deserialize(source));
            store.mTobiraCategoriesParam.TryAdd(category.TobiraCategory, category);
        }
        foreach (var row in Each(Of(json.TobiraConds) ?? []))
            store.mTobiraCondParam.Add(New(row, (TobiraCondsParam param, JSON_TobiraCondsParam source) => param.Deserialize(source)));
        foreach (var row in Each(Of(json.TobiraCondsUnit) ?? []))
        {
            var cond = New(row, (TobiraCondsUnitParam param, JSON_TobiraCondsUnitParam source) => param.Deserialize(source));
            store.mTobiraCondUnitParam.TryAdd(cond.Id, cond);
        }
        foreach (var row in Each(Of(json.TobiraRecipe) ?? []))
            store.mTobiraRecipeParam.Add(New(row, (TobiraRecipeParam param, JSON_TobiraRecipeParam source) => param.Deserialize(source)));

        if (Of(json.ConceptCard) != null)
        {
            // List and dictionary are replaced together, so cards of an earlier fill are gone from
            // both. Without a card table both stay as they were.
            store.mConceptCard = new List<ConceptCardParam>(json.ConceptCard.Length);
            store.mConceptCardDict = new Dictionary<string, ConceptCardParam>(json.ConceptCard.Length);
            foreach (var row in Each(json.ConceptCard))
            {
                var card = new ConceptCardParam();
                if (language == null) card.Deserialize(row, store);
                else card.Deserialize(language, row, store);
                store.mConceptCard.Add(card);
                // Plain data passes over a repeated card name in the dictionary, though the list
                // still holds both cards. Localised data must have unique names, because Add
                // throws on the second one.
                if (language == null) store.mConceptCardDict.TryAdd(card.iname, card);
                else store.mConceptCardDict.Add(card.iname, card);
            }
        }
        if (Of(json.ConceptCardGroup) is { Length: > 0 } groups)
        {
            // Groups refer to cards by way of the dictionary, so it has to be filled by now. An
            // empty group table leaves the groups in the store untouched.
            ConceptCardGroupParam.Deserialize(groups, store.mConceptCardDict!, out var byName);
            store.mConceptCardGroup = byName;
        }
        if (Of(json.ConceptLimitUpItem) is { Length: > 0 } items)
            ConceptLimitUpItemParam.Desirialize(items, store.mConceptCardDict!, store.mConceptCardGroup);
        FillCardLevels();
        Index(ref store.mConceptCardConditions, json.ConceptCardConditions, param => param.iname, (param, row) => param.Deserialize(row));
        Index(ref store.mConceptCardTrustReward, json.ConceptCardTrustReward, param => param.iname, (param, row) => param.Deserialize(row));
        Copy(ref store.mConceptCardSellCoinRate, json.ConceptCardSellCoinRate);
        ConceptCardLsBuffCoefParam.Deserialize(ref store.mConceptCardLsBuffCoefParam, Of(json.ConceptCardLsBuffCoef));
        Index(ref store.mUnitGroup, json.UnitGroup, param => param.iname, (param, row) => param.Deserialize(row));
        Index(ref store.mJobGroup, json.JobGroup, param => param.iname, (param, row) => param.Deserialize(row));
        // Only the first row of coefficients is read, and the record is replaced only when there
        // is one.
        if (Of(json.StatusCoefficient) is { Length: > 0 } coefficients)
            (store.mStatusCoefficient = new StatusCoefficientParam()).Deserialize(coefficients[0]);
        Index(ref store.mCustomTarget, json.CustomTarget, param => param.iname, (param, row) => param.Deserialize(row));
        FillDerivations();
    }

    /// <summary>
    /// Fills tips, guild tables, unit conversion and raids. Several tables are tested for length
    /// first, so an empty one leaves what the store holds instead of clearing it.
    /// </summary>
    private void FillGuildsAndRaids()
    {
        if (Of(json.Tips) is { Length: > 0 })
            MasterRows.ToArray(ref store.mTipsParam, json.Tips, (TipsParam param, JSON_TipsParam row) =>
            {
                if (language == null) param.Deserialize(row);
                else param.Deserialize(language, row);
            });

        // The dictionary is made as soon as the table is present, since the callback below files
        // each emblem in it. Named drops rows without a name beforehand, so they reach neither
        // list nor dictionary.
        if (json.GuildEmblem != null) store.mGuildEmblemDictionary ??= [];
        Append(ref store.mGuildEmblemParam, Named(Of(json.GuildEmblem), row => row.iname), (param, row) => param.Deserialize(row),
            param => store.mGuildEmblemDictionary!.TryAdd(param.Iname, param), nameof(json.GuildEmblem));
        if (json.GuildFacility != null) store.mGuildFacilityDictionary ??= [];
        Append(ref store.mGuildFacilityParam, Named(Of(json.GuildFacility), row => row.iname),
            (GuildFacilityParam param, JSON_GuildFacilityParam row) =>
                _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row),
            param => store.mGuildFacilityDictionary!.TryAdd(param.iname, param), nameof(json.GuildFacility));
        MasterRows.ToArray(ref store.mGuildFacilityLvParam, Of(json.GuildFacilityLvTbl), (param, row) => param.Deserialize(row));
        GuildTrainingUnit.Deserialize(ref store.mGuildTrainingUnit, Of(json.GuildTrainingUnit));
        GuildTrainingEnergyLimit.Deserialize(ref store.mGuildTrainingEnergyLimit, Of(json.GuildTrainingEnergyLimit));
        GuildTrainingEnergyItem.Deserialize(ref store.mGuildTrainingEnergyItems, Of(json.GuildTrainingEnergyItem));
        GuildTrainingCampaign.Deserialize(ref store.mGuildTrainingCampaign, Of(json.GuildTrainingCampaign));
        // As in FillBattlefield, the result of Deserialize is discarded.
        Renew(ref store.mDynamicTransformUnitParam, json.DynamicTransformUnit, (param, row) => _ = language == null ? param.Deserialize(row) : param.Deserialize(language, row));
        if (Of(json.ConvertUnitPieceExclude) is { Length: > 0 } excluded)
            MasterRows.ToArray(ref store.mConvertUnitPieceExcludeParam, excluded, (param, row) => param.Deserialize(row));
        // The list object is new each time and takes all rows at once, unlike the tables that are
        // read row by row.
        if (Of(json.RecommendedArtifact) is { Length: > 0 } recommended)
            (store.mRecommendedArtifactList = new RecommendedArtifactList()).Deserialize(recommended);

        // The raid calls share one method name; the types of the field and of the rows pick what
        // is read, so each field must be paired with its own table.
        RaidMaster.Deserialize(ref store.mRaidPeriodParam, Of(json.RaidPeriod));
        RaidMaster.Deserialize(ref store.mRaidPeriodTimeParam, Of(json.RaidPeriodTime));
        RaidMaster.Deserialize(ref store.mRaidAreaParam, Of(json.RaidArea));
        RaidMaster.Deserialize(ref store.mRaidBossParam, Of(json.RaidBoss));
        RaidMaster.Deserialize(ref store.mRaidBattleRewardParam, Of(json.RaidBattleReward));
        RaidMaster.Deserialize(ref store.mRaidBeatRewardParam, Of(json.RaidBeatReward));
        RaidMaster.Deserialize(ref store.mRaidDamageRatioRewardParam, Of(json.RaidDamageRatioReward));
        RaidMaster.Deserialize(ref store.mRaidDamageAmountRewardParam, Of(json.RaidDamageAmountReward));
        RaidMaster.Deserialize(ref store.mRaidAreaClearRewardParam, Of(json.RaidAreaClearReward));
        RaidMaster.Deserialize(ref store.mRaidCompleteRewardParam, Of(json.RaidCompleteReward));
        RaidMaster.Deserialize(ref store.mRaidRewardParam, Of(json.RaidReward));
    }

    /// <summary>
    /// Fills skill motions, highlights, inspiration skills, coin bonuses, rentals, card draws, star
    /// missions and piece shops. Apart from the highlights and motions, the param classes do the
    /// reading themselves and are handed the field to fill.
    /// </summary>
    private void FillInspirationsAndCampaigns()
    {
        Renew(ref store.mSkillMotionParam, json.SkillMotion, (param, row) => param.Deserialize(row));
        DependStateSpcEffParam.Deserialize(ref store.mDependStateSpcEffParam, Of(json.DependStateSpcEff));
        FillHighlights();
        // These four calls use out parameters, so the fields are assigned on every fill whatever
        // the tables hold. The calls with ref leave it to the param class whether an old value
        // stays.
        InspSkillParam.Deserialize(Of(json.InspirationSkill), json.InspSkillTrigger, out store.mInspSkillDictionary);
        InspSkillLvUpCostParam.Desirialize(Of(json.InspSkillLvUpCost), out store.mInspSkillLvUpCostParam);
        // Opening and resetting have the same kind of cost, so one class reads both tables into
        // separate dictionaries.
        InspSkillCostParam.Deserialize(Of(json.InspSkillOpenCost), out store.mInspSkillOpenCostDictionary);
        InspSkillCostParam.Deserialize(Of(json.InspSkillResetCost), out store.mInspSkillResetCostDictionary);
        // The coin bonus is built from the bottom up: rewards first, then the sets that are given
        // the rewards, then the bonuses that are given the sets. In another order a step would be
        // handed the field as it was before this fill.
        GenesisParam.Deserialize(ref store.mGenesisParam, Of(json.Genesis));
        CoinBuyUseBonusRewardParam.Deserialize(ref store.mCoinBuyUseBonusRewardParam, Of(json.CoinBuyUseBonusReward));
        CoinBuyUseBonusRewardSetParam.Deserialize(
            ref store.mCoinBuyUseBonusRewardSetParam, Of(json.CoinBuyUseBonusRewardSet), store.mCoinBuyUseBonusRewardParam);
        CoinBuyUseBonusParam.Deserialize(
            ref store.mCoinBuyUseBonusParam, Of(json.CoinBuyUseBonus), store.mCoinBuyUseBonusRewardSetParam);
        UnitRentalNotificationParam.Deserialize(ref store.mUnitRentalNotificationParams!, Of(json.UnitRentalNotification));
        UnitRentalParam.Deserialize(Of(json.UnitRental), ref store.mUnitRentalParams!);
        DrawCardRewardParam.Deserialize(ref store.mDrawCardRewardDict!, Of(json.DrawCardReward));
        DrawCardParam.Deserialize(ref store.mDrawCardDict!, Of(json.DrawCard));
        TrophyStarMissionRewardParam.Deserialize(ref store.mTrophyStarMissionRewardDict, Of(json.TrophyStarMissionReward));
        TrophyStarMissionParam.Deserialize(ref store.mTrophyStarMissionDict, Of(json.TrophyStarMission));
        UnitPieceShopParam.Deserialize(ref store.mUnitPieceShop, Of(json.UnitPieceShop));
        UnitPieceShopGroupParam.Deserialize(ref store.mUnitPieceShopGroup, Of(json.UnitPieceShopGroup));
        TwitterMessageParam.Deserialize(ref store.mTwitterMessageParams, Of(json.TwitterMessage));
    }

    /// <summary>
    /// Fills filters, sorting, the jukebox, runes and a mixed group of guild, quest and purchase
    /// tables.
    /// </summary>
    private void FillListsAndRunes()
    {
        // The five filter and sort tables have a second form of Deserialize that takes the
        // language. A table added to one branch belongs in the other too, or it is filled for one
        // kind of data only.
        if (language == null)
        {
            FilterConceptCardParam.Deserialize(ref store.mFilterConceptCardParams, Of(json.FilterConceptCard));
            FilterRuneParam.Deserialize(ref store.mFilterRuneParams, Of(json.FilterRune));
            FilterUnitParam.Deserialize(ref store.mFilterUnitParams, Of(json.FilterUnit));
            FilterArtifactParam.Deserialize(Of(json.FilterArtifact), ref store.mFilterArtifactParams);
            SortRuneParam.Deserialize(ref store.mSortRuneParams, Of(json.SortRune));
        }
        else
        {
            FilterConceptCardParam.Deserialize(language, ref store.mFilterConceptCardParams, Of(json.FilterConceptCard));
            FilterRuneParam.Deserialize(language, ref store.mFilterRuneParams, Of(json.FilterRune));
            FilterUnitParam.Deserialize(language, ref store.mFilterUnitParams, Of(json.FilterUnit));
            FilterArtifactParam.Deserialize(language, Of(json.FilterArtifact), ref store.mFilterArtifactParams);
            SortRuneParam.Deserialize(language, ref store.mSortRuneParams, Of(json.SortRune));
        }
        JukeBoxParam.Deserialize(ref store.mJukeBoxParams, Of(json.JukeBox));
        JukeBoxSectionParam.Deserialize(ref store.mJukeBoxSectionParams, Of(json.JukeBoxSection));
        UnitSameGroupParam.Deserialize(ref store.mUnitSameGroup, Of(json.UnitSameGroup));

        RuneMasterParam.Deserialize(ref store.mRuneCost, Of(json.RuneCost));
        // The materials are given the store as well, so whatever they look up there must be filled
        // before.
        RuneMasterParam.Deserialize(ref store.mRuneMaterial, Of(json.RuneMaterial), store);
        if (language == null) RuneMasterParam.Deserialize(ref store.mRuneSetEff, Of(json.RuneSetEff));
        else RuneMasterParam.Deserialize(language, ref store.mRuneSetEff, Of(json.RuneSetEff));
        RuneMasterParam.Deserialize(ref store.mRuneLotteryBaseState, Of(json.RuneLotteryBaseState));
        RuneMasterParam.Deserialize(ref store.mRuneLotteryEvoState, Of(json.RuneLotteryEvoState));
        // One call fills the list and the dictionary of runes, which keeps the two in step.
        RuneMasterParam.Deserialize(ref store.mRuneParam, ref store.mRuneParamDict, Of(json.Rune));
        RuneMasterParam.Deserialize(ref store.mRuneLotteryEvoStatePack, Of(json.RuneLotteryEvoStatePack));

        AutoRepeatQuestBoxParam.Deserialize(ref store.mAutoRepeatQuestBoxParams, Of(json.AutoRepeatQuestBox));
        GuildAttendParam.Deserialize(ref store.mGuildAttendParams, Of(json.GuildAttend));
        GuildAttendRewardParam.Deserialize(ref store.mGuildAttendRewardParams, Of(json.GuildAttendReward));
        GuildRoleBonusParam.Deserialize(ref store.mGuildRoleBonusParams, Of(json.GuildRoleBonus));
        GuildRoleBonusRewardParam.Deserialize(ref store.mGuildRoleBonusRewardParams, Of(json.GuildRoleBonusReward));
        ResetCostParam.Deserialize(ref store.mResetCostParams!, Of(json.ResetCost));
        ProtectSkillParam.Deserialize(ref store.mProtectSkillParams, Of(json.ProtectSkill));
        GuildSearchFilterParam.Deserialize(ref store.mGuildSeartchFilterParams, Of(json.GuildSearchFilter));
        ReplaceSprite.Deserialize(ref store.mRepraseSprite, Of(json.ReplaceSprite));
        ExpansionPurchaseParam.Deserialize(ref store.mExpansionPurchaseParams, Of(json.ExpansionPurchase));
        ExpansionPurchaseQuestParam.Deserialize(ref store.mExpansionPurchaseQuestParams!, Of(json.ExpansionPurchaseQuest));
    }

    /// <summary>
    /// Fills the tables of special skill effects along with guild trophies, video links, truth
    /// equipment and bonds. Those with texts to translate branch on language; the rest are read
    /// alike for plain and localised data.
    /// </summary>
    private void FillSkillParts()
    {
        SkillAdditionalParam.Deserialize(ref store.mSkillAdditionalList, Of(json.SkillAdditional));
        SkillAntiShieldParam.Deserialize(ref store.mSkillAntiShieldList, Of(json.SkillAntiShield));
        // The language goes in even when it is null, so the choice between plain and localised
        // reading is left to GuildTrophyMasterParam. List, categories and name index are filled by
        // this one call.
        GuildTrophyMasterParam.Deserialize(
            language, ref store.mGuildTrophy, ref store.mGuildTrophyCategory, ref store.mGuildTrophyInameDict,
            Of(json.GuildTrophy), json.GuildTrophyCategory);
        ExternalVideoLinkParam.Deserialize(ref store.mExternalVideoLinkParams, Of(json.ExternalVideoLink));
        SkillRevivalParam.Deserialize(ref store.mSkillRevivalList, Of(json.SkillRevival));
        SkillAutoHpJudgeParam.Deserialize(ref store.mSkillAutoHpJudgeList, Of(json.SkillAutoHpJudge));
        SkillCriticalHealParam.Deserialize(ref store.mSkillCriticalHealList, Of(json.SkillCriticalHeal));
        SkillDuplicateResetParam.Deserialize(ref store.mSkillDuplicateResetList, Of(json.SkillDuplicateReset));

        if (language == null) TruthEquipmentParam.Deserialize(ref store.mTruthEquipmentDict, Of(json.TruthEquipment));
        else TruthEquipmentParam.Deserialize(language, ref store.mTruthEquipmentDict, Of(json.TruthEquipment));
        TruthEquipmentRecipeParam.Deserialize(ref store.mTruthEquipmentRecipeDict, Of(json.TruthEquipmentRecipe));
        TruthEquipmentStatusParam.Deserialize(ref store.mTruthEquipmentStatusDict, Of(json.TruthEquipmentStatus));
        TruthEquipmentAbilityParam.Deserialize(ref store.mTruthEquipmentAbilityDict, Of(json.TruthEquipmentAbility));

        // Only groups and their buffs differ by language; the pieces, recipes and missions below
        // are read the same way in both cases.
        if (language == null)
        {
            BondGroupParam.Deserialize(ref store.mBondGroupParams, Of(json.BondGroup));
            BondGroupBuffParam.Deserialize(ref store.mBondGroupBuffParams, Of(json.BondGroupBuff));
        }
        else
        {
            BondGroupParam.Deserialize(language, ref store.mBondGroupParams, Of(json.BondGroup));
            BondGroupBuffParam.Deserialize(language, ref store.mBondGroupBuffParams, Of(json.BondGroupBuff));
        }
        BondPieceParam.Deserialize(ref store.mBondPieceParams, Of(json.BondPiece));
        BondSubPieceParam.Deserialize(ref store.mBondSubPieceParams, Of(json.BondSubMaterials));
        BondRecipeParam.Deserialize(ref store.mBondRecipeParams, Of(json.BondRecipe));
        BondMissionParam.Deserialize(ref store.mBondMissionParams, Of(json.BondMission));
        SkillManipulateParam.Deserialize(ref store.mSkillManipulateParam, Of(json.SkillManipulate));
        SkillManipulatePierceParam.Deserialize(ref store.mSkillManipulatePierceParam, Of(json.SkillManipulatePierce));
        TobiraEnhanceMaxItemParam.Deserialize(ref store.mTobiraEnhanceMaxItemParams, Of(json.TobiraEnhanceMaxItem));
        SkillBuffEffectParam.Deserialize(ref store.mSkillBuffEffectParams, Of(json.SkillBuffEffect));
    }

    /// <summary>
    /// Gives a new array without the nameless rows, in the same order. Null stays null, so an
    /// absent table can still be told from an empty one.
    /// </summary>
    private static TRow[]? Named<TRow>(TRow[]? rows, Func<TRow, string> name) =>
        rows == null ? null : Array.FindAll(rows, row => !string.IsNullOrEmpty(name(row)));

    /// <summary>Of two records of a name, localised data keeps the later one, all other data the earlier one.</summary>
    private void Enter<T>(Dictionary<string, T> index, string key, T record)
    {
        // If two records are called A, plain data finds the first under A and localised data the
        // second. This governs the dictionary only; the lists are filled by the caller.
        if (language != null) index[key] = record;
        else index.TryAdd(key, record);
    }

    /// <summary>
    /// Only localised fills report progress. The values come from FillUnits, which reaches 1 after
    /// items and jobs, so the other methods add nothing to it.
    /// </summary>
    private void Progress(float value)
    {
        if (language != null) MasterParam.LoadingProgress = value;
    }
}
