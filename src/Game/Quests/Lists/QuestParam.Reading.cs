namespace VIDA;

public partial class QuestParam
{
    // These came out before the machine's leave to play was decided quest by quest.
    private static readonly string[] AlwaysAuto = ["QE_OP_0003", "QE_OP_0004", "QE_OP_0006"];

    public void Deserialize(string language, JSON_QuestParam json)
    {
        Deserialize(json);
        localizeFields(language);
    }

    public void init()
    {
        localizedNameID = typeof(QuestParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(QuestParam).GenerateLocalizedID(iname, "EXPR");
        localizedCondID = typeof(QuestParam).GenerateLocalizedID(iname, "COND");
        localizedTitleID = typeof(QuestParam).GenerateLocalizedID(iname, "TITLE");
    }

    public void localizeFields(string language)
    {
        init();
        name = Text(localizedNameID);
        expr = Text(localizedExprID);
        title = Text(localizedTitleID);
        cond = Text(localizedCondID);

        string Text(string id) => LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, id);
    }

    public void Deserialize(JSON_QuestParam? json)
    {
        if (json is null) throw new InvalidJSONException();
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        cond = json.cond;
        mission = json.mission;
        pexp = json.pexp;
        uexp = json.uexp;
        gold = json.gold;
        mcoin = json.mcoin;
        point = (short)json.pt;
        aplv = (short)json.aplv;
        challengeLimit = (short)json.limit;
        dayReset = json.dayreset;
        (multi, multiDead, playerNum) = ((short)json.multi, (short)json.multi_dead, (short)json.pnum);
        unitNum = (short)Math.Min(json.unum, MULTI_MAX_PLAYER_UNIT);
        if (multi != 0) CheckPartySizes(json);
        key_limit = json.key_limit;
        clock_win = (short)json.ctw;
        clock_lose = (short)json.ctl;
        lv = (short)Math.Max(json.lv, 1);
        win = (short)json.win;
        lose = (short)json.lose;
        type = (QuestTypes)json.type;
        subtype = (SubQuestTypes)json.subtype;
        ChapterID = json.area;
        world = json.world;
        storyTextID = json.text;
        ticket = json.ticket;
        title = json.title;
        navigation = json.nav;
        AllowedJobs = json.ajob;
        AllowedTags = 0;
        foreach (string tag in (json.atag ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)) AllowedTags |= Enum.Parse<Tags>(tag);
        (PhysBonus, MagBonus, ItemLayout) = (json.phyb + 100, json.magb + 100, json.i_lyt);
        (difficulty, cond_quests) = ((QuestDifficulties)json.mode, json.cond_quests?.ToArray());
        units.Clear();
        if (json.units is not null)
        {
            units.Setup(json.units.Length);
            for (int i = 0; i < json.units.Length; i++) units.Set(i, json.units[i]);
        }
        map = [.. (json.map ?? []).Select(static source =>
        {
            var made = new MapParam();
            made.Deserialize(source);
            return made;
        })];
        (event_start, event_clear) = (json.evst, json.evw);
        (VersusThumnail, MapBuff, VersusMoveCount) = (json.thumnail, json.mskill, json.vsmovecnt);
        DamageUpprPl = json.dmg_up_pl;
        DamageUpprEn = json.dmg_up_en;
        DamageRatePl = json.dmg_rt_pl;
        DamageRateEn = json.dmg_rt_en;
        (MapEffectId, WeatherSetId, IsExtra) = (json.me_id, json.wth_set_id, json.extra == 1);
        if (json.fclr_items is not null) FirstClearItems = [.. json.fclr_items];
        GenesisUIIndex = json.gen_ui_index;
        ResetItem = json.reset_item;
        ResetMax = json.reset_max;
        ResetCost = json.reset_cost;
        OpenUnit = json.open_unit;
        ReadFlags(json);
        Link(json);
    }

    private void ReadFlags(JSON_QuestParam json)
    {
        int auto = AlwaysAuto.Contains(iname) ? 0 : json.naut;
        (AllowAutoPlay, FirstAutoPlayProhibit) = (auto is 0 or 2, auto == 2);
        hidden = json.hide != 0;
        replayLimit = json.replay_limit != 0;
        notSearch = json.not_search != 0;
        IsBeginner = json.bgnr != 0;
        (AllowRetreat, UseSupportUnit, Silent) = (json.retr == 0, json.sprt == 0, json.swin != 0);
        (DisableAbilities, DisableItems, DisableContinue) = (json.notabl != 0, json.notitm != 0, json.notcon != 0);
        (UseFixEditor, IsNoStartVoice, IsUnitChange) = (json.fix_editor != 0, json.is_no_start_voice != 0, json.is_unit_chg != 0);
        (ShowReviewPopup, IsMultiLeaderSkill) = (json.review == 1, json.is_multileader != 0);
        (IsWeatherNoChange, IsAutoRepeatQuestFlag) = (json.is_wth_no_chg != 0, json.is_auto_repeat_quest != 0);
    }

    // What the quest names and other tables hold. What is missing there, the quest goes without.
    private void Link(JSON_QuestParam json)
    {
        var game = GameManager.Instance;
        if (game.FindObjective(mission) is { } set) bonusObjective = ReadMissions(set);
        if (game.FindTowerObjective(json.tower_mission) is { } tower)
        {
            bonusObjective = ReadMissions(tower);
            mission_values = new int[bonusObjective.Length];
        }
        if (game.FindMagnification(json.atk_mag) is { atkMagnifications: { } mags }) AtkTypeMags = mags;
        EntryCondition = game.FindQuestCond(json.rdy_cnd) ?? EntryCondition;
        EntryConditionCh = game.FindQuestCond(json.rdy_cnd_ch) ?? EntryConditionCh;
        questParty = game.FindQuestParty(json.party_id);
    }

    private static QuestBonusObjective[] ReadMissions(ObjectiveParam set) => Array.ConvertAll(set.objective ?? [], static entry => new QuestBonusObjective
    {
        Type = (EMissionType)entry.type, TypeParam = entry.val ?? "", item = entry.item, itemNum = entry.num, itemType = (RewardType)entry.item_type,
        IsTakeoverProgress = entry.IsTakeoverProgress,
    });

    private void CheckPartySizes(JSON_QuestParam json)
    {
        int total = json.pnum * json.unum;
        if (total > MULTI_MAX_TOTAL_UNIT)
            DebugUtility.LogError($"iname:{iname} / Current total unit is {total}. Please set the total number of units to{MULTI_MAX_TOTAL_UNIT}");
        if (json.unum > MULTI_MAX_PLAYER_UNIT)
            DebugUtility.LogError($"iname:{iname} / Current 1 player unit is {json.unum}. Please set the 1 player number of units to{MULTI_MAX_PLAYER_UNIT}");
    }
}
