namespace Content.Tables;

// Cards, and the materials that they grow by.
public sealed partial class World
{
    /// <summary>The one card that is put together from a background and units. Nobody buys it.</summary>
    private const string GroupPicture = "CC_FIRST_CREW";

    /// <summary>What the kin of a new card gets of each of its values. A fully grown one gives four times as much.</summary>
    private const int KinPercent = 5;

    private readonly Dictionary<string, JSON_ConceptCardConditionsParam> cardConditions = [];

    private void AddCards()
    {
        var cards = Sheet.Read("Cards").Rows;
        Master.ConceptCard = [.. cards.Select(Card), .. Sheet.Read("CardMaterials").Rows.Select(CardMaterial)];
        Master.ConceptCardConditions = [.. cardConditions.Values];
        Master.ConceptCardTrustReward =
        [
            .. cards.Select(static row => new JSON_ConceptCardTrustRewardParam
            {
                iname = "TR_" + row["iname"],
                rewards = [new JSON_ConceptCardTrustRewardItemParam { reward_type = (int)KindOfPresent(row["present"]), reward_iname = row["present"], reward_num = 1 }],
            }),
        ];
    }

    private static eRewardType KindOfPresent(string iname) => iname.Split('_')[0] switch { "AF" => eRewardType.Artifact, "CC" => eRewardType.ConceptCard, _ => eRewardType.Item };

    private JSON_ConceptCardParam Picture(Sheet.Row row, eCardType type)
    {
        var (iname, rare) = (row["iname"], row.Int("rare"));
        Say<ConceptCardParam>(iname, row["name"], row["about"]);
        texts[typeof(ConceptCardParam).GenerateLocalizedID(iname, "FLAVOR")] = row["about"];
        texts[typeof(ConceptCardParam).GenerateLocalizedID(iname, "IMAGE_TEXT")] = "From the Menders’ album";
        return new()
        {
            iname = iname, name = row["name"], expr = row["about"], type = (int)type, icon = iname.ToLowerInvariant(), rare = rare, en_cost = 100 * (rare + 1),
            concept_card_groups = [.. Sheet.Read("Plain/ConceptCardGroup").Rows.Where(group => group.List("cards").Contains(iname)).Select(static group => group["iname"])],
        };
    }

    private JSON_ConceptCardParam CardMaterial(Sheet.Row row)
    {
        var card = Picture(row, row.Int("exp") > 0 ? eCardType.Enhance_exp : eCardType.Enhance_trust);
        (card.en_exp, card.en_trust, card.not_sale) = (row.Int("exp"), row.Int("trust"), 1);
        return card;
    }

    private JSON_ConceptCardParam Card(Sheet.Row row)
    {
        var card = Picture(row, eCardType.Equipment);
        int stars = card.rare + 1;
        card.sell = 500 * stars;
        card.coin_item = 10 * stars;
        card.en_exp = 200 * stars;
        card.en_trust = 50;
        card.trust_reward = "TR_" + card.iname;
        if (row.Find("levels") is not null) card.lvcap = row.Int("levels");
        if (row.Find("place") is { } place) card.birth_id = PlaceOf(row, place);
        card.effects = [.. CardEffects(row)];
        if (row.Find("brings") is { } unit) card.first_get_unit = "UN_V2_" + unit;
        if (row.Find("lead") is { } lead) card.leader_skill = Lead(row, lead.Split(' '));
        if (card.iname == GroupPicture)
        {
            (card.not_sale, card.bg_image, card.unit_images) = (1, "bg_first_crew", ["elspeth", "linya", "pell", "renn"]);
            (card.is_other, card.gallery_view) = (1, (int)GalleryVisibilityType.OnlyPossession);
        }
        return card;
    }

    /// <summary>How somebody leads by a card. It grows with the cards of those whom it serves.</summary>
    private string Lead(Sheet.Row row, string[] lead)
    {
        string iname = Leader(row, "all", lead[^1], "SK_LEAD_" + row["iname"], row["name"]);
        var buff = buffs[skills[^1].t_buff];
        skills[^1].cond = buff.cond = (int)ESkillCondition.CardLsSkill;
        if (lead is [var group, var effect])
        {
            buff.custom_targets = ["CT_" + group];
            string whom = Sheet.Read("Plain/CustomTarget").Named("CT_" + group, row)["name"];
            Describe(row["name"], $"{whom}: {Gives([effect])}.");
        }
        Explain("Works when the leader carries this card, fully grown. The others’ awakened cards add to it.");
        return iname;
    }

    private IEnumerable<JSON_ConceptCardEquipParam> CardEffects(Sheet.Row row)
    {
        string iname = row["iname"];
        var rarity = Master.Rarity[row.Int("rare")];
        int levels = row.Find("levels") is not null ? row.Int("levels") : rarity.card_lvcap + rarity.card_awake_count * Master.Fix[0].card_awake_unlock_lvcap;
        yield return new() { statusup_skill = Passive("SK_" + iname, row.List("effect"), row, flat: true, levels, growth: 4), is_decrease_eff = 1 };
        if (row.Enum<EElement>("element") is var element and not EElement.None)
        {
            // Of amounts only the highest counts, but percentages add up.
            string[] more = [.. row.List("effect").Select(static word => $"{word.Split('+')[0]}+{KinPercent}")];
            string kin = Passive("SK_KIN_" + iname, more, row, flat: false, levels, growth: 4);
            Describe(row["name"], $"{element} units’");
            yield return new() { cnds_iname = Kin(element), statusup_skill = kin, is_decrease_eff = 1 };
        }
        foreach (var kin in Sheet.Read("CardKin").Rows.Where(kin => kin["card"] == iname))
        {
            var (condition, whose) = Kin(kin, kin.List("whom"));
            cardConditions.TryAdd(condition.iname, condition);
            string boost = Passive("SK_" + condition.iname + "_" + iname, kin.List("effect"), kin, flat: true, levels, growth: 4);
            Describe(row["name"], whose);
            yield return new() { cnds_iname = condition.iname, statusup_skill = boost, is_decrease_eff = 1 };
        }
        if (row.Find("teaches") is { } lesson)
        {
            string[] knacks = [.. lesson.Split('>').Select(static part => part.Split(':')).Select((part, i) => Knack(i == 0 ? iname : iname + "_RIPE", part[0], [part[1]], row, "none").iname)];
            yield return new() { abil_iname = knacks[0], abil_iname_lvmax = knacks.ElementAtOrDefault(1) ?? "" };
        }
        if (row.Find("dresses") is { } dressed)
        {
            cardConditions.TryAdd("CD_" + dressed, new() { iname = "CD_" + dressed, un_group = "UG_" + dressed });
            yield return new() { cnds_iname = "CD_" + dressed, skin = HolidayClothes };
        }
        if (row.Find("crew") is not { } crew) yield break;

        string group = "UG_" + crew, skill = Passive("SK_CREW_" + iname, [row["boost"]], row, flat: true, levels, growth: 3);
        string members = string.Join(", ", Sheet.Read("Plain/UnitGroup").Named(group, row).List("units").Select(unit => UnitOf(unit, row).name));
        var made = Describe(row["skill"], $"Kept by one of them, it serves them all in battle: {members}.");
        (made.cond, made.target) = ((int)ESkillCondition.CardSkill, (int)ESkillTarget.SelfSide);
        string awake = Buff("BF_AWAKE_" + iname, [row["boost"]], row, flat: true, growth: 5), ripe = Buff("BF_RIPE_" + iname, ["spd+3"], row, flat: true, growth: 1);
        foreach (string buff in new[] { made.t_buff, awake, ripe }) buffs[buff].un_group = group;
        Explain("It grows with the card’s level and with each awakening.");
        cardConditions.TryAdd("CD_" + crew, new() { iname = "CD_" + crew, un_group = group });
        yield return new() { cnds_iname = "CD_" + crew, card_skill = skill, add_card_skill_buff_awake = awake, add_card_skill_buff_lvmax = ripe };
    }

    /// <summary>Gives the last skill its words.</summary>
    private JSON_SkillParam Describe(string name, string about)
    {
        Say<SkillParam>(skills[^1].iname, skills[^1].name = name, skills[^1].expr = about);
        return skills[^1];
    }

    /// <summary>Gives the last skill more words, for who looks closer.</summary>
    private void Explain(string more) => texts[typeof(SkillParam).GenerateLocalizedID(skills[^1].iname, "CONCEPT_TXT")] = $"{skills[^1].expr} {more}";

    private static (JSON_ConceptCardConditionsParam Condition, string Whose) Kin(Sheet.Row row, string[] whom)
    {
        string iname = "CD_" + Id(row["whom"]);
        return whom switch
        {
            ["birth", var place] => (new() { iname = iname, birth_id = [PlaceOf(row, place)] }, $"{place} people’s"),
            ["sex", var sex] => (new() { iname = iname, sex = (int)Enum.Parse<ESex>(sex) }, $"{sex} units’"),
            ["jobs", var group] => (new() { iname = iname, job_group = "JG_" + group }, Sheet.Read("Plain/JobGroup").Named("JG_" + group, row)["name"] + "’s"),
            ["not", "TRAVELLERS"] => (new() { iname = iname, un_group = "UG_TRAVELLERS", units_cnds_type = (int)EUseConditionsType.NotMatch }, "Stay-at-homes’"),
            _ => throw row.Wrong("is kin to nobody"),
        };
    }

    private string Kin(EElement element)
    {
        string iname = "CD_" + element.ToString().ToUpperInvariant();
        cardConditions.TryAdd(iname, new()
        {
            iname = iname, el_fire = Is(EElement.Fire), el_watr = Is(EElement.Water), el_wind = Is(EElement.Wind),
            el_thdr = Is(EElement.Thunder), el_lit = Is(EElement.Shine), el_drk = Is(EElement.Dark),
        });
        return iname;

        int Is(EElement one) => one == element ? 1 : 0;
    }
}
