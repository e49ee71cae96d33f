/*
 * Takes the game-wide constants out of one JSON record and keeps them in fields for other code to
 * read. Deserialize copies the single values itself, then hands the same record to ReadArrays,
 * ReadConditionTurns and ReadDates, which write to this object too. Nothing is rolled back: an
 * exception midway leaves the fields set so far in place. What a missing value does differs by
 * field: some become null, some keep what they held, and RaidRescueLevels falls back to built-in
 * numbers. GetIsInvalidSkillEnable and ShareOfTurn calculate from these fields, so a record has to
 * be read before their answers reflect it.
 */
namespace VIDA;

public partial class FixParam
{
    /// <summary>
    /// Makes a new array, so that later changes to the record's array do not reach the stored one.
    /// Null gives null and an empty array gives an empty one, so callers can still tell the two
    /// apart.
    /// </summary>
    public static string[]? ConvertOStringArray(string[]? values) => values?.ToArray();

    /// <summary>
    /// The same rule for numbers: [1, 2] gives a new [1, 2], and null stays null.
    /// </summary>
    public static int[]? ConvertOIntArray(int[]? values) => values?.ToArray();

    /// <summary>
    /// Compares anew on each call, so the answer can turn from false to true while the game runs,
    /// once server time has passed the moment set by ReadDates. At exactly that moment it is still
    /// false.
    /// </summary>
    public bool GetIsInvalidSkillEnable() => InvalidSkillEnableTime < TimeManager.ServerTime;

    /// <summary>Takes the record over. Keys that nothing in the client asks for stay behind.</summary>
    public bool Deserialize(JSON_FixParam? json)
    {
        // False means that there was no record; no field has been touched then.
        if (json == null) return false;

        // From here down to the flags, values are taken as they come, without a range check, and
        // replace those of an earlier read. RaidRescueLevels is the exception.
        CriticalRate_Cri_Multiply = json.mulcri;
        CriticalRate_Cri_Division = json.divcri;
        CriticalRate_Luk_Multiply = json.mulluk;
        CriticalRate_Luk_Division = json.divluk;
        MinCriticalDamageRate = json.mincri;
        MaxCriticalDamageRate = json.maxcri;
        HighGridAtkRate = json.hatk;
        HighGridDefRate = json.hdef;
        HighGridCriRate = json.hcri;
        DownGridAtkRate = json.datk;
        DownGridDefRate = json.ddef;
        DownGridCriRate = json.dcri;
        ParalysedRate = json.paralyse;
        PoisonDamageRate = json.poi_rate;
        BlindnessHitRate = json.bli_hit;
        BlindnessAvoidRate = json.bli_avo;
        BerserkAtkRate = json.ber_atk;
        BerserkDefRate = json.ber_def;
        TokkouDamageRate = json.tk_rate;
        AbilityRankUpCountCoin = json.abilupcoin;
        AbilityRankUpCountMax = json.abilupmax;
        AbilityRankUpCountRecoveryVal = json.abiluprec;
        // A bare number, like the other fields ending in Sec; whoever reads it has to apply the
        // unit.
        AbilityRankUpCountRecoverySec = json.abilupsec;
        StaminaRecoveryCoin = json.stmncoin;
        StaminaRecoveryVal = json.stmnrec;
        StaminaRecoverySec = json.stmnsec;
        StaminaStockCap = json.stmncap;
        // The costs that belong to this, StaminaAddCost, are an array and are therefore read in
        // ReadArrays, as are those for CaveStaminaAdd.
        StaminaAdd = json.stmnadd;
        StaminaAdd2 = json.stmnadd2;
        CaveStaminaMax = json.cavemax;
        CaveStaminaRecoveryVal = json.caverec;
        CaveStaminaRecoverySec = json.cavesec;
        CaveStaminaStockCap = json.cavecap;
        CaveStaminaAdd = json.caveadd;
        ChallengeArenaMax = json.arenamax;
        ChallengeArenaCoolDownSec = json.arenasec;
        ArenaMedalMultipler = json.arenamedal;
        ArenaCoinRewardMultipler = json.arenacoin;
        // The key arenaccost is one letter away from arenatcost, which holds the ticket costs and
        // is read in ReadArrays.
        ArenaResetCooldownCost = json.arenaccost;
        ChallengeTourMax = json.tourmax;
        ChallengeMultiMax = json.multimax;
        AwakeRate = json.awakerate;
        GemsGainNormalAttack = json.na_gems;
        GemsGainSideAttack = json.sa_gems;
        GemsGainBackAttack = json.ba_gems;
        GemsGainWeakAttack = json.wa_gems;
        GemsGainCriticalAttack = json.ca_gems;
        GemsGainKillBonus = json.ki_gems;
        GemsGainDiffFloorCount = json.di_gems_floor;
        GemsGainDiffFloorMax = json.di_gems_max;
        ElementResistUpRate = json.elem_up;
        ElementResistDownRate = json.elem_down;
        GemsGainValue = json.gems_gain;
        GemsBuffValue = json.gems_buff;
        GemsBuffTurn = json.gems_buff_turn;
        ContinueCoinCost = json.continue_cost;
        ContinueCoinCostMulti = json.continue_cost_multi;
        ContinueCoinCostMultiTower = json.continue_cost_multitower;
        AvoidBaseRate = json.avoid_rate;
        AvoidParamScale = json.avoid_scale;
        MaxAvoidRate = json.avoid_rate_max;
        VipCardProduct = json.vip_product;
        VipCardDate = json.vip_date;
        PremiumProduct = json.premium_product;
        FreeGachaGoldMax = json.ggmax;
        FreeGachaGoldCoolDownSec = json.ggsec;
        FreeGachaCoinCoolDownSec = json.cgsec;
        BuyGoldCost = json.buygoldcost;
        // The shorter key is the amount, and buygoldcost is the cost; the two are easy to swap.
        BuyGoldAmount = json.buygold;
        SupportCost = json.sp_cost;
        RandomEffectMax = json.yuragi;
        ChargeTimeMax = json.ct_max;
        // ShareOfTurn divides by the sum of this and the next two, so they must not add up to 0.
        // With 300, 300 and 400, a change of -155 gives 155 * 100 / 1000 = 15; the rest is cut
        // off.
        ChargeTimeDecWait = json.ct_wait;
        ChargeTimeDecMove = json.ct_mov;
        ChargeTimeDecAction = json.ct_act;
        AddHitRateSide = json.hit_side;
        AddHitRateBack = json.hit_back;
        HpAutoHealRate = json.ahhp_rate;
        MpAutoHealRate = json.ahmp_rate;
        GoodSleepHpHealRate = json.gshp_rate;
        GoodSleepMpHealRate = json.gsmp_rate;
        HpDyingRate = json.dy_rate;
        ZeneiSupportSkillRate = json.zsup_rate;
        BeginnerDays = json.beginner_days;
        ArtifactBoxCap = json.afcap;
        CommonPieceFire = json.cmn_pi_fire;
        CommonPieceWater = json.cmn_pi_water;
        CommonPieceThunder = json.cmn_pi_thunder;
        CommonPieceWind = json.cmn_pi_wind;
        CommonPieceShine = json.cmn_pi_shine;
        CommonPieceDark = json.cmn_pi_dark;
        CommonPieceAll = json.cmn_pi_all;
        PartyNumNormal = json.ptnum_nml;
        PartyNumEvent = json.ptnum_evnt;
        PartyNumMulti = json.ptnum_mlt;
        PartyNumArenaAttack = json.ptnum_aatk;
        PartyNumArenaDefense = json.ptnum_adef;
        PartyNumChQuest = json.ptnum_chq;
        PartyNumTower = json.ptnum_tow;
        PartyNumVersus = json.ptnum_vs;
        PartyNumMultiTower = json.ptnum_mt;
        PartyNumOrdeal = json.ptnum_ordeal;
        PartyNumRaid = json.ptnum_raid;
        PartyNumGuildRaid = json.ptnum_guild_raid;
        PartyNumExtra = json.ptnum_extra;
        PartyNumGvG = json.ptnum_gvg;
        PartyNumWorldRaid = json.ptnum_wr;
        PartyNumBulkSkip = json.ptnum_bs;
        SuspendSaveInterval = json.sus_int;
        DefaultDeathCount = json.death_count;
        // These two are the clock values only. How many turns Fast and Slow last comes from
        // ct_fast and ct_slow in ReadConditionTurns.
        DefaultClockUpValue = json.fast_val;
        DefaultClockDownValue = json.slow_val;
        KnockBackHeight = json.kb_gh;
        ThrowHeight = json.th_gh;
        // This is a single value; art_rare_pi, which looks much like it, is an array and is read
        // in ReadArrays.
        ArtifactCommonPiece = json.art_cmn_pi;
        AudienceMax = json.aud_max;
        AbilityRankUpPointMax = json.ab_rankup_max;
        AbilityRankUpPointAddMax = json.ab_rankup_addmax;
        AbilityRankupPointCoinRate = json.ab_coin_convert;
        FirstFriendMax = json.firstfriend_max;
        FirstFriendCoin = json.firstfriend_coin;
        CombinationRate = json.cmb_rate;
        WeakUpRate = json.weak_up;
        ResistDownRate = json.resist_dw;
        OrdealCT = json.ordeal_ct;
        EsaAssist = json.esa_assist;
        EsaResist = json.esa_resist;
        CardSellMul = json.card_sell_mul;
        CardExpMul = json.card_exp_mul;
        CardMax = json.card_max;
        CardTrustMax = json.card_trust_max;
        // Field and key differ in their endings, so a search for one does not find the other; this
        // line is the link between them.
        CardTrustPileUp = json.card_trust_en_bonus;
        CardSellCoinItem = json.card_sell_coin_iname;
        CardAwakeUnlockLevelCap = json.card_awake_unlock_lvcap;
        TobiraLvCap = json.tobira_lv_cap;
        TobiraUnitLvCapBonus = json.tobira_unit_lv_cap;
        IniValRec = json.ini_rec;
        GuerrillaVal = json.guerrilla_val;
        DraftSelectSeconds = json.draft_select_sec;
        DraftOrganizeSeconds = json.draft_organize_sec;
        DraftPlaceSeconds = json.draft_place_sec;
        GuildCreateCost = json.guild_create_cost;
        GuildRenameCost = json.guild_rename_cost;
        GuildEmblemCost = json.guild_emblem_cost;
        GuildInvestLimit = json.guild_invest_limit;
        GuildDefaultMemberMax = json.guild_member_max;
        GuildDefaultSubMasterMax = json.guild_submaster_max;
        GuildEntryCoolTime = json.guild_entry_cooltime;
        GuildInvestCoolTime = json.guild_invest_cooltime;
        ConvertRatePieceElement = json.convert_rate_piece_element;
        ConvertRatePieceCommon = json.convert_rate_piece_common;
        NonBeginnerLevel = json.non_beginner_level;
        MTSkipCost = json.mt_skip_cost;
        GachaChangePieceCoinIname = json.ch_piece_coin_iname;
        AutoRepeatCountMax = json.auto_repeat_max;
        AutoRepeatCoolTime = json.auto_repeat_cooltime;
        MultiRoomCommentMax = json.multi_room_comment_max;
        MultiInviteCommentMax = json.multi_invite_comment_max;
        InspirationSkillLvUpRate = json.insp_skill_lvup_rate;
        InspirationSkillSlotMax = json.insp_skill_slot_max;
        QuestResetCost = json.quest_reset_cost;
        RuneEnhNextNum = json.rune_enh_next_num;
        RuneMaxEvoNum = json.rune_evo_num;
        RuneStorageInit = json.rune_storage_init;
        RuneStorageExpansion = json.rune_storage_expansion;
        RuneStorageMax = json.rune_storage_max;
        RuneStorageCoinCost = json.rune_storage_coin_cost;
        StoryExChallengeMax = json.story_ex_total_limit;
        StoryExResetMax = json.story_ex_total_limit_reset_num;
        StoryExRsetCost = json.story_ex_total_limit_reset_cost;
        WorldRaidDmgDropMax = json.wr_dmg_drop_max;
        // Exactly three levels are accepted. Null, [90, 130] or a list of four all give 85, 120
        // and 150, so readers can count on three entries. An accepted array is stored as it is,
        // not copied, and stays shared with the record.
        RaidRescueLevels = json.raid_rescue_lv is { Length: 3 } levels ? levels : [85, 120, 150];
        DuelMax = json.duel_max;
        DuelCoolTime = json.duel_cooltime;
        DuelBasePoint = json.duel_base_pt;
        DuelWinPoint = json.duel_win_pt;
        DuelRestActPoint = json.duel_rest_act_pt;
        DuelBattlelHighRankerCoef = json.duel_btl_high_ranker_coef;
        DuelBattlelLowRankerCoef = json.duel_btl_low_ranker_coef;
        DuelCalcRankingSec = json.duel_calc_ranking_sec;
        DuelDailyRankingViewMax = json.duel_daily_ranking_view_max;
        DuelSeasonRankingViewMax = json.duel_season_ranking_view_max;
        CondBombCostJewelRate = json.bom_cj_rate;
        CondBombDupliMax = json.bom_dup_max;
        // No number of turns goes with these values in the record, since ReadConditionTurns gives
        // Slip a fixed one.
        CondSlipDamageRate = json.slip_rate;
        CondSlipAttackRate = json.slip_atk_rate;
        CondSlipHealCount = json.slip_heal_ct;
        RankmatchPointRangeSub = json.rankmatch_point_range_sub;
        RankmatchPointRangeAdd = json.rankmatch_point_range_add;
        CondFreezeRate = json.frz_rate;
        AdvLotteryNum = json.adv_lottery_num;
        BondResetItem = json.bond_reset_item;
        BondResetItemNum = json.bond_reset_item_num;
        // Both day values come from keys that begin with delegation_conditions, not from the
        // guild_ keys further up.
        GuildMasterChgDay = json.delegation_conditions_master;
        GuildMemberChgDay = json.delegation_conditions_member;
        OneEnergyGoldCost = json.one_energy_gold_cost;
        OneHourEnergyCost = json.one_hour_energy_cost;
        PointQuestRankingDrawMax = json.pointquest_ranking_draw_max;
        PointQuestRankingLoadMax = json.pointquest_ranking_load_max;

        // The record carries flags as numbers: 0 is false, and any other number, negative ones
        // too, is true. As notsus already has a negative sense, it is not turned round: 1 disables
        // suspending.
        IsDisableSuspend = json.notsus != 0;
        IsJobMaster = json.jobms != 0;
        // The cast accepts numbers for which Category has no name, so code that switches on the
        // field needs a default case.
        ConceptcardSlot2UnlockTobira = (TobiraParam.Category)json.conceptcard_slot2_unlock_tobira;
        // The three readers write to different fields and use nothing from one another, so their
        // order is free. They rely on the null check at the top, and true is returned only if all
        // three come through.
        ReadArrays(json);
        ReadConditionTurns(json);
        ReadDates(json);
        return true;
    }

    /// <summary>
    /// Fills the array fields with copies. The groups below differ in what a null or empty array
    /// does, which matters when a second record is read into the same object.
    /// </summary>
    private void ReadArrays(JSON_FixParam json)
    {
        // This group overwrites in any case: a null in the record wipes what an earlier read had
        // stored, so readers of these fields have to expect null.
        StaminaAddCost = ConvertOIntArray(json.stmncost);
        CaveStaminaAddCost = ConvertOIntArray(json.cavecost);
        ArenaResetTicketCost = ConvertOIntArray(json.arenatcost);
        EquipCommonPiece = ConvertOStringArray(json.equ_rare_pi);
        // Pieces and their numbers come as separate arrays, and their lengths are not compared
        // here. Whoever changes one list in the data has to keep the other in step.
        EquipCommonPieceNum = ConvertOIntArray(json.equ_rare_pi_use);
        SoulCommonPiece = ConvertOStringArray(json.soul_rare);
        EquipCommonPieceCost = ConvertOIntArray(json.equ_rare_cost);
        EquipCmn = ConvertOStringArray(json.equip_cmn);

        // An empty list is stored as null, so readers need just one check. It also clears old
        // hours: reading [6, 12] and then [] leaves null.
        ShopUpdateTime = json.shop_update_time is { Length: > 0 } hours ? [.. hours] : null;
        // Null and empty both leave Products as it was, unlike the hours above. The next line
        // treats EquipArtifactSlotUnlock in the same way.
        if (json.products is { Length: > 0 }) Products = [.. json.products];
        if (json.equip_artifact_slot_unlock is { Length: > 0 }) EquipArtifactSlotUnlock = [.. json.equip_artifact_slot_unlock];
        // Only null keeps the old value here; an empty array counts as an answer and replaces it.
        if (json.art_rare_pi != null) ArtifactRarePiece = [.. json.art_rare_pi];

        // This list and the next are required in the record: spreading null throws, and the turns
        // and dates would then not be read.
        TobiraUnlockElem = [.. json.tobira_unlock_elem];
        TobiraUnlockBirth = [.. json.tobira_unlock_birth];

        // Null is reported in the log but does not stop the load, and the field keeps its value.
        // The message says that the effect of a card in the sub slot is then not reduced.
        if (json.conceptcard_slot2_dec_rate != null) ConceptcardSlot2DecRate = [.. json.conceptcard_slot2_dec_rate];
        else EngineLog.Error("json.conceptcard_slot2_dec_rate が null な為、サブ枠に装備された真理想札の効果は減衰しません。");
    }

    /// <summary>
    /// Turns the date texts of the record into times. They are read last, after the arrays and the
    /// turns.
    /// </summary>
    private void ReadDates(JSON_FixParam json)
    {
        // Without a text the earlier RaidEffectiveTime stays, and the Parse with one argument is
        // not called. This time also goes through TimeManager.FromDateTime, while the two below
        // keep what Parse returns, so they are not to be compared without converting.
        if (!string.IsNullOrEmpty(json.raid_effective_time))
            RaidEffectiveTime = TimeManager.FromDateTime(MasterDate.Parse(json.raid_effective_time));
        // The present value of the field goes in as the second argument, here and in the next
        // line, so do not reset these fields before this point.
        InvalidSkillEnableTime = MasterDate.Parse(json.invalid_skill_enable_time, InvalidSkillEnableTime);
        AdvBeginAt = MasterDate.Parse(json.adv_begin_at, AdvBeginAt);
    }

    /// <summary>
    /// Fills the table of default turns for each condition. Entries are set by key, so a second
    /// record overwrites the first. A new condition needs a line of its own here to get its number
    /// from the record.
    /// </summary>
    private void ReadConditionTurns(JSON_FixParam json)
    {
        DefaultCondTurns[EUnitCondition.Poison] = json.ct_poi;
        DefaultCondTurns[EUnitCondition.Paralysed] = json.ct_par;
        DefaultCondTurns[EUnitCondition.Stun] = json.ct_stu;
        DefaultCondTurns[EUnitCondition.Sleep] = json.ct_sle;
        // This key begins with st_, unlike the ct_ of its neighbours, so a search for ct_ misses
        // it.
        DefaultCondTurns[EUnitCondition.Charm] = json.st_cha;
        DefaultCondTurns[EUnitCondition.Stone] = json.ct_sto;
        DefaultCondTurns[EUnitCondition.Blindness] = json.ct_bli;
        DefaultCondTurns[EUnitCondition.DisableSkill] = json.ct_dsk;
        DefaultCondTurns[EUnitCondition.DisableMove] = json.ct_dmo;
        DefaultCondTurns[EUnitCondition.DisableAttack] = json.ct_dat;
        DefaultCondTurns[EUnitCondition.Zombie] = json.ct_zom;
        DefaultCondTurns[EUnitCondition.DeathSentence] = json.ct_dea;
        DefaultCondTurns[EUnitCondition.Berserk] = json.ct_ber;
        DefaultCondTurns[EUnitCondition.DisableKnockback] = json.ct_dkn;
        DefaultCondTurns[EUnitCondition.DisableBuff] = json.ct_dbu;
        DefaultCondTurns[EUnitCondition.DisableDebuff] = json.ct_ddb;
        DefaultCondTurns[EUnitCondition.Stop] = json.ct_stop;
        DefaultCondTurns[EUnitCondition.Fast] = json.ct_fast;
        DefaultCondTurns[EUnitCondition.Slow] = json.ct_slow;
        DefaultCondTurns[EUnitCondition.AutoHeal] = json.ct_ahe;
        DefaultCondTurns[EUnitCondition.Donsoku] = json.ct_don;
        DefaultCondTurns[EUnitCondition.Rage] = json.ct_rag;
        DefaultCondTurns[EUnitCondition.GoodSleep] = json.ct_gsl;
        DefaultCondTurns[EUnitCondition.AutoJewel] = json.ct_aje;
        DefaultCondTurns[EUnitCondition.DisableHeal] = json.ct_dhe;
        DefaultCondTurns[EUnitCondition.DisableSingleAttack] = json.ct_dsa;
        DefaultCondTurns[EUnitCondition.DisableAreaAttack] = json.ct_daa;
        DefaultCondTurns[EUnitCondition.DisableDecCT] = json.ct_ddc;
        DefaultCondTurns[EUnitCondition.DisableIncCT] = json.ct_dic;
        // One key serves six elements: a ct_esa of 3 gives 3 for Fire, Water, Wind, Thunder, Shine
        // and Dark alike. Setting them apart would take new keys.
        DefaultCondTurns[EUnitCondition.DisableEsaFire] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableEsaWater] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableEsaWind] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableEsaThunder] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableEsaShine] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableEsaDark] = json.ct_esa;
        DefaultCondTurns[EUnitCondition.DisableMaxDamageHp] = json.ct_mdh;
        DefaultCondTurns[EUnitCondition.DisableMaxDamageMp] = json.ct_mdm;
        DefaultCondTurns[EUnitCondition.DisableSideAttack] = json.ct_das;
        DefaultCondTurns[EUnitCondition.DisableBackAttack] = json.ct_dab;
        DefaultCondTurns[EUnitCondition.DisableObstReaction] = json.ct_dor;
        DefaultCondTurns[EUnitCondition.DisableForcedTargeting] = json.ct_dft;
        DefaultCondTurns[EUnitCondition.DisableSupport] = json.ct_dsu;
        DefaultCondTurns[EUnitCondition.Bomb] = json.ct_bom;
        // Slip lasts one turn by default whatever the record says, so changing the data has no
        // effect on it.
        DefaultCondTurns[EUnitCondition.Slip] = 1;
        DefaultCondTurns[EUnitCondition.Freeze] = json.ct_frz;
    }

    /// <summary>How much of the time between two full turns a change of the charge is, in percent.</summary>
    public int ShareOfTurn(int change) => Math.Abs(change) * 100 / (ChargeTimeDecWait + ChargeTimeDecMove + ChargeTimeDecAction);
}
