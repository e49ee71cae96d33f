namespace VIDA;

/// <summary>What a card gives to units that meet its conditions.</summary>
public partial class ConceptCardEffectsParam
{
    public string cnds_iname;
    public string card_skill;
    public string add_card_skill_buff_awake; // joins the card skill once the card awakened
    public string add_card_skill_buff_lvmax; // joins it at the level cap
    public string abil_iname;
    public string abil_iname_lvmax; // takes the ability's place at the level cap
    public string statusup_skill;
    public string skin;
    public bool is_decrease_eff; // weaker in the sub slot

    public bool Deserialize(JSON_ConceptCardEquipParam json)
    {
        cnds_iname = json.cnds_iname;
        card_skill = json.card_skill;
        add_card_skill_buff_awake = json.add_card_skill_buff_awake;
        add_card_skill_buff_lvmax = json.add_card_skill_buff_lvmax;
        abil_iname = json.abil_iname;
        abil_iname_lvmax = json.abil_iname_lvmax;
        statusup_skill = json.statusup_skill;
        skin = json.skin;
        is_decrease_eff = json.is_decrease_eff == 1;
        return true;
    }

    public BuffEffect? CreateAddCardSkillBuffEffectAwake(int awake, int awake_cap) =>
        awake < 1 ? null : CreateBuff(add_card_skill_buff_awake, awake, awake_cap);

    /// <summary>A card at its cap that never awakened has no such buff.</summary>
    public BuffEffect? CreateAddCardSkillBuffEffectLvMax(int lv, int lv_cap, int awake) =>
        lv < lv_cap || awake < 1 ? null : CreateBuff(add_card_skill_buff_lvmax, 1, 1);

    public void GetAddCardSkillBuffStatusAwake(int awake, int awake_cap, BaseStatus total_add, BaseStatus total_scale) =>
        StatusOf(CreateAddCardSkillBuffEffectAwake(awake, awake_cap), total_add, total_scale);

    public void GetAddCardSkillBuffStatusLvMax(int lv, int lv_cap, int awake, BaseStatus total_add, BaseStatus total_scale) =>
        StatusOf(CreateAddCardSkillBuffEffectLvMax(lv, lv_cap, awake), total_add, total_scale);

    private static BuffEffect? CreateBuff(string iname, int rank, int rankcap) =>
        BuffEffect.CreateBuffEffect(MasterParam.Current?.GetBuffEffectParam(iname), rank, rankcap);

    private static void StatusOf(BuffEffect? buff, BaseStatus total_add, BaseStatus total_scale)
    {
        total_add.Clear();
        total_scale.Clear();
        buff?.GetBaseStatus(total_add, total_scale);
    }
}
