namespace Content.Tables;

// What belongs to single units: their talents and heirlooms, and clothes for a holiday.
public sealed partial class World
{
    private const int HeirloomLevels = 5;

    private const string HolidayClothes = "AF_SKIN_FAIR";

    private static readonly string[] Dressy = ["UN_V2_RENN", "UN_V2_ELSPETH", "UN_V2_LINYA", "UN_V2_PELL"];

    private void AddTalents()
    {
        foreach (var row in Sheet.Read("Talents").Rows)
        {
            var unit = UnitOf("UN_V2_" + row["unit"], row);
            if (row.Find("leads")?.Split(' ') is [var whom, var effect])
            {
                Leader(row, whom, effect, "SK_LEADER_" + row["id"], row["name"]);
                continue;
            }
            var ability = Knack("OWN_" + row["id"], row["name"], row.List("effects"), row, FirstJobOf(row["unit"]), row["about"]);
            ability.type_detail = (int)EAbilityTypeDetail.MasterAbility;
            if (row.Find("quest") is { } quest) (unit.ability, unit.ma_quest) = (ability.iname, quest);
        }
    }

    private void AddHeirlooms()
    {
        var rows = Sheet.Read("Heirlooms").Rows;
        Master.TruthEquipment = [.. rows.Select(Heirloom)];
        Master.TruthEquipmentAbility = [.. rows.Select(Knack)];
        Master.TruthEquipmentStatus = [.. rows.Select(static row => row.Enum<ParamTypes>("status")).Distinct().Select(static status => new JSON_TruthEquipmentStatusParam
        {
            iname = "TS_" + status,
            effects = [new() { type = (int)ParamTypes.Hp, value = 40 }, new() { type = (int)status, value = 12 }],
        })];
        Master.TruthEquipmentRecipe = [.. Enumerable.Range(1, HeirloomLevels - 1).Select(level => new JSON_TruthEquipmentRecipeParam
        {
            recipe_iname = "TR_" + level,
            cost = 3000 * level,
            mats = [new() { iname = "IT_MATERIAL_" + makes[level + 1]["make"], num = 10 }, new() { iname = "IT_POLISH", num = 2 * level }],
        })];
    }

    private JSON_TruthEquipmentParam Heirloom(Sheet.Row row)
    {
        string id = row["unit"];
        var unit = UnitOf("UN_V2_" + id, row);
        Say<TruthEquipmentParam>(unit.truth_equipment_iname = "TE_" + id, row["name"]);
        return new JSON_TruthEquipmentParam
        {
            iname = unit.truth_equipment_iname,
            name = row["name"],
            icon = id.ToLowerInvariant(),
            enable = 1,
            lv_effects = [.. Enumerable.Range(1, HeirloomLevels).Select(level => new JSON_TruthEquipmentLvEffectParam
            {
                status = "TS_" + row["status"],
                recipe = level < HeirloomLevels ? "TR_" + level : "",
                learn_ability = level == HeirloomLevels ? "TA_" + id : "",
            })],
        };
    }

    private JSON_TruthEquipmentAbilityParam Knack(Sheet.Row row) => new()
    {
        iname = "TA_" + row["unit"],
        learn_type = (int)eTruthEquipmentLearnType.Add,
        abil_iname = Knack(row["unit"], row["knack"], row.List("effects"), row, FirstJobOf(row["unit"]), row["about"]).iname,
    };

    /// <summary>An ability that is always at work and adds percentages, and says so.</summary>
    private JSON_AbilityParam Knack(string id, string name, string[] effects, Sheet.Row row, string icon, string? about = null)
    {
        string skill = Passive("SK_KNACK_" + id, effects, row, flat: false);
        Say<SkillParam>(skill, skills[^1].name = name, skills[^1].expr = effects.Length == 0 ? about! : $"Always: {Gives(effects)}.");
        abilities.Add(new JSON_AbilityParam
        {
            iname = "AB_KNACK_" + id, name = name, expr = about is null ? skills[^1].expr : FactFirst(Gives(effects), about), icon = icon,
            type = (int)EAbilityType.Passive, slot = (int)EAbilitySlot.Support, cap = 1, skl1 = skill, lv1 = 1,
        });
        Say<AbilityParam>(abilities[^1].iname, name, abilities[^1].expr);
        return abilities[^1];
    }

    private string FirstJobOf(string unit) => units.Single(row => row["id"] == unit).List("jobs")[0].ToLowerInvariant();

    private void AddCostumes()
    {
        const string Voucher = "IT_SKIN_FAIR", Name = "Fair Day Clothes", About = "For the one day a year when nothing gets mended.";
        Item(Voucher, "Tailor’s Ticket", "Fair Day clothes for Renn, Elspeth, Linya and Pell.", EItemType.UnitSkin, EItemTabType.Other, 4);
        Master.Artifact = [.. Master.Artifact, new JSON_ArtifactParam { iname = HolidayClothes, name = Name, expr = About, flavor = About, spec = "", asset = "fair", icon = Master.Artifact[0].icon, kakera = Voucher, notsmn = 1 }];
        Say<ArtifactParam>(HolidayClothes, Name, About);
        foreach (var unit in Master.Unit.Where(static unit => Dressy.Contains(unit.iname))) unit.skins = [HolidayClothes];
    }
}
