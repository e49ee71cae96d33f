/*
 * Registers how equipment, polishing plans, recipes and artifacts are shown, plus the rune set
 * icon of a filter. An entry pairs a finder, which reads the record bound to the parameter, with
 * an action that displays it. Local functions such as Any, Valid, Plan and Own fix the finder, so
 * an entry gives only its key and its display. The polishing figures go through Outcome, which
 * computes the result of a plan on every call, and the EQUIPITEM_PARAMETER entries share
 * GetEquipItemGain.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Equipment, what polishes it, what things are made of, artifacts, and signs of runes.
public partial class GameParameter
{
    private static void AddEquipment(ValueTable t)
    {
        (ParameterTypes Shown, ParamTypes Value)[] values =
        [
            (EQUIPMENT_HP, ParamTypes.Hp), (EQUIPMENT_AP, ParamTypes.Mp), (EQUIPMENT_IAP, ParamTypes.MpIni), (EQUIPMENT_ATK, ParamTypes.Atk),
            (EQUIPMENT_DEF, ParamTypes.Def), (EQUIPMENT_MAG, ParamTypes.Mag), (EQUIPMENT_MND, ParamTypes.Mnd), (EQUIPMENT_REC, ParamTypes.Rec),
            (EQUIPMENT_SPD, ParamTypes.Spd), (EQUIPMENT_CRI, ParamTypes.Cri), (EQUIPMENT_LUK, ParamTypes.Luk), (EQUIPMENT_MOV, ParamTypes.Mov),
            (EQUIPMENT_JMP, ParamTypes.Jmp), (EQUIPMENT_RANGE, ParamTypes.EffectRange), (EQUIPMENT_SCOPE, ParamTypes.EffectScope),
            (EQUIPMENT_EFFECTHEIGHT, ParamTypes.EffectHeight),
        ];
        foreach (var (shown, value) in values)
        {
            // The gain is the buff of the piece's skill for this one value. A piece without a
            // skill counts as 0, so the text is still written and ToggleEmpty is told that there
            // is nothing to show.
            Any(shown, (p, equip) =>
            {
                int gain = equip.Skill?.GetBuffEffectValue(value) ?? 0;
                p.SetTextValue(gain);
                p.ToggleEmpty(gain != 0);
            });
        }
        Valid(EQUIPMENT_EXP, static (p, equip) => p.SetGauge(equip.GetExp(), equip.GetNextExp()));
        Valid(EQUIPMENT_EXPMAX, static (p, equip) => p.SetTextValue(equip.GetNextExp()));
        Valid(EQUIPMENT_RANK, static (p, equip) =>
        {
            p.SetTextValue(equip.Rank);
            p.SetState("rank", equip.Rank);
        });
        Valid(EQUIPMENT_NAME, static (p, equip) => p.SetTextValue(equip.ItemParam!.name));
        Valid(EQUIPMENT_ICON, static (p, equip) => p.LoadIconOrReset(AssetPath.ItemIcon(equip.ItemParam)));
        Valid(EQUIPMENT_FRAME, static (p, equip) => p.SetItemFrame(equip.ItemParam));
        Any(EQUIPMENT_AMOUNT, static (p, equip) =>
        {
            // The count is the player's stock of this item, which can change while the same piece
            // stays bound; hence the update interval on the next line.
            p.SetTextValue(Player.GetItemAmount(equip.ItemID));
            p.SetUpdateInterval(1);
        });
        // A directly found item wins over the item of a bound piece, so the level also shows where
        // only an item is bound.
        t.Add(EQUIPMENT_REQLV, static p => p.GetItemParam() ?? p.Bound<EquipData>()?.ItemParam, static (p, item) => p.SetTextValue(item.equipLv));
        // A piece that is not equipped passes null, which SetEquipItemFrame turns into frame 0
        // rather than leaving the old frame in place.
        Any(EQUIPDATA_FRAME, static (p, equip) => p.SetEquipItemFrame(equip.IsEquiped() ? equip.ItemParam : null));
        Any(EQUIPDATA_RANKBADGE, static (p, equip) =>
        {
            // Rank 1 has no badge. The states start at 0 for rank 2, so rank 3 gives state 1; the
            // second check keeps rank 1 from asking for state -1.
            p.Show(equip.Rank > 1);
            if (equip.Rank > 1) p.SetState("rare", equip.Rank - 2);
        });

        // Takes whatever piece is bound, even one whose IsValid is false, so its displays must
        // cope with that.
        void Any(ParameterTypes type, Action<GameParameter, EquipData> show) => t.Add(type, static p => p.Bound<EquipData>(), show);

        // Turns an invalid piece into null before the display is reached. The name entry reads
        // ItemParam with a null-forgiving mark and so relies on this check.
        void Valid(ParameterTypes type, Action<GameParameter, EquipData> show) => t.Add(type, static p => p.Bound<EquipData>() is { } equip && equip.IsValid() ? equip : null, show);
    }

    private static void AddPolishing(ValueTable t)
    {
        t.Add(EQUIPITEM_ENHANCE_MATERIALSELECTCOUNT, static p => p.Bound<EnhanceMaterial>(), static (p, material) => p.SetTextValue(material.num));
        t.When(EQUIPITEM_ENHANCE_SHOWED_MATERIALSELECTCOUNT, static p => p.Bound<EnhanceMaterial>() is { num: > 0 });
        t.When(EQUIPITEM_ENHANCE_SHOWED_MATERIALSELECT, static p => p.Bound<EnhanceMaterial>() is { selected: true });
        // Only a plan marked is_enhanced fills the gauge, while the figures registered through
        // Plan accept any bound plan.
        t.Add(EQUIPITEM_ENHANCE_GAUGE, static p => p.Bound<EnhanceEquipData>() is { is_enhanced: true } plan ? plan : null,
            static (p, plan) => p.SetGauge(Outcome(plan).Points, Outcome(plan).Needed));
        Plan(EQUIPITEM_ENHANCE_CURRENTEXP, static plan => Outcome(plan).Points);
        Plan(EQUIPITEM_ENHANCE_NEXTEXP, static plan => Outcome(plan).Needed);
        Plan(EQUIPITEM_ENHANCE_RANKBEFORE, static plan => plan.equip.Rank);
        Plan(EQUIPITEM_ENHANCE_RANKAFTER, static plan => Outcome(plan).Rank);

        // These entries take the buff target at the line's param_index and subtract the value_ini
        // of the buff at the same index: 12 against 10 is a gain of 2. An index outside either
        // list, or a piece without a skill, gives null, and the pattern then fails, so there is no
        // text.
        t.Text(EQUIPITEM_PARAMETER_NAME, static p => p.GetEquipItemGain() is var (target, _) ? GetParamTypeName(target.paramType, target.tokkou) : null);
        t.Text(EQUIPITEM_PARAMETER_INITVALUE, static p => p.GetEquipItemGain() is var (target, _) ? Written.Number(target.value) : null);
        // A gain of 5 reads (+5); a gain of 0 gives null instead of (+0).
        t.Text(EQUIPITEM_PARAMETER_RANKUPVALUE, static p => p.GetEquipItemGain() is (_, not 0 and var gain) ? $"(+{gain})" : null);
        t.When(EQUIPITEM_PARAMETER_SHOWED_RANKUPVALUE, static p => p.GetEquipItemGain() is (_, > 0));

        void Plan(ParameterTypes type, Func<EnhanceEquipData, int> value) => t.Add(type, static p => p.Bound<EnhanceEquipData>(), (p, plan) => p.SetTextValue(value(plan)));

        // Previews the piece after the plan's experience is added to what it has. Below the cap,
        // Points is the progress within the rank reached and Needed belongs to the next rank: rank
        // 3 with cap 5 asks GetNextExp(4). At the cap both become GetNextExp(5), so the gauge is
        // full rather than measured against a rank that cannot be reached.
        static (int Rank, int Points, int Needed) Outcome(EnhanceEquipData plan)
        {
            var (equip, total) = (plan.equip, plan.equip.Exp + plan.gainexp);
            int rank = equip.CalcRankFromExp(total), cap = equip.GetRankCap();
            return (rank, rank >= cap ? equip.GetNextExp(cap) : equip.GetExpFromExp(total), equip.GetNextExp(Math.Min(rank + 1, cap)));
        }
    }

    private static void AddRecipes(ValueTable t)
    {
        Evolution(JOBEVOITEM_AMOUNT, static (p, need) => p.SetGauge(need.Amount, need.RequiredAmount));
        Evolution(JOBEVOITEM_REQAMOUNT, static (p, need) => p.SetTextValue(need.RequiredAmount));
        Evolution(JOBEVOITEM_ICON, static (p, need) => p.LoadIconOrReset(AssetPath.ItemIcon(need.Item)));
        Evolution(JOBEVOITEM_NAME, static (p, need) => p.SetTextValue(need.Item.name));
        // Besides showing the stock, this stores it in the bound record, so whoever reads
        // need.Amount later sees the refreshed count. The evolution entries above only read the
        // amount they are given.
        Recipe(RECIPEITEM_AMOUNT, static (p, need) => p.SetTextValue(need.Amount = Player.GetItemAmount(need.Item.iname)));
        Recipe(RECIPEITEM_REQAMOUNT, static (p, need) => p.SetTextValue(need.RequiredAmount));
        Recipe(RECIPEITEM_ICON, static (p, need) => p.LoadIconOrReset(AssetPath.ItemIcon(need.Item)));
        Recipe(RECIPEITEM_NAME, static (p, need) => p.SetTextValue(need.Item.name));
        Recipe(RECIPEITEM_CREATE_ITEM_NAME, static (p, need) => p.SetTextValue(need.Item.name));
        // The cost belongs to the recipe of the bound item, not to the line itself; an item
        // without a recipe yields null.
        t.Add(RECIPEITEM_CREATE_COST, static p => p.Bound<RecipeItemParameter>()?.Item.Recipe, static (p, recipe) => p.SetTextValue(recipe.cost));
        t.Add(RECIPEITEM_FRAME, static p => p.SetItemFrame(p.Bound<RecipeItemParameter>()?.Item));

        void Evolution(ParameterTypes type, Action<GameParameter, JobEvolutionRecipe> show) => t.Add(type, static p => p.Bound<JobEvolutionRecipe>(), show);

        void Recipe(ParameterTypes type, Action<GameParameter, RecipeItemParameter> show) => t.Add(type, static p => p.Bound<RecipeItemParameter>(), show);
    }

    private static void AddArtifactFacts(ValueTable t)
    {
        t.Add(FILTER_RUNE_SETEFF_ICON, static p =>
        {
            // Index 0 is a real set, so -1 stands for a missing filter and hides the object.
            int set = p.Bound<FilterUtility.FilterBindData>()?.RuneSetEffectIconIndex ?? -1;
            p.Show(set >= 0);
            Showing.Put(p.InChildren<ImageArray>(inactive: true), set);
        });
        // A maxnum of exactly 999 satisfies the MAXDRAW entry and a lower one NOTMAXDRAW. Without
        // an artifact both comparisons are against null and false, so neither holds.
        const int endless = 999;
        t.Add(ARTIFACT_ICON, static p => p.LoadIconOrReset(IconOf(null, p.GetArtifactParam())));
        t.Add(ARTIFACT_FRAME, static p => p.SetArtifactFrame(p.GetArtifactParam()));
        t.Text(ARTIFACT_NAME, static p => p.GetArtifactParam()?.name);
        t.Text(ARTIFACT_DESC, static p => p.GetArtifactParam()?.Expr);
        t.Text(ARTIFACT_SPEC, static p => p.GetArtifactParam()?.spec);
        // Counts the player's own pieces of this kind; a missing artifact list counts as 0.
        t.Add(ARTIFACT_NUM, static p => p.GetArtifactParam(), static (p, kind) => p.SetTextValue(Player.Artifacts?.Count(own => own.ArtifactParam == kind) ?? 0));
        t.Add(ARTIFACT_DRILLING_COUNT, static p => p.GetArtifactParam(), static (p, kind) => p.SetTextValue(kind.maxnum));
        t.When(ARTIFACT_DRILLING_MAXDRAW, static p => p.GetArtifactParam()?.maxnum == endless);
        t.When(ARTIFACT_DRILLING_NOTMAXDRAW, static p => p.GetArtifactParam()?.maxnum < endless);
        t.When(ARTIFACT_INSPSKILL_BONUS, static p => p.GetArtifactParam()?.insp_lv_bonus > 0);
        t.Text(ARTIFACT_INSPSKILL_BONUS_VALUE, static p => p.GetArtifactParam()?.insp_lv_bonus is > 0 and var levels ? $"{levels}" : null);
        Own(ARTIFACT_SELLPRICE, static (p, artifact) => p.SetTextValue(artifact.GetSellPrice()));
        Own(ARTIFACT_RARITY, static (p, artifact) =>
        {
            // Rarity counts from 0, so the text is one higher than the picture index: rarity 4
            // reads 5 and takes picture 4. The slider uses the raw rarity against the raw cap.
            p.SetTextValue(artifact.Rarity + 1);
            p.SetImageIndex(artifact.Rarity);
            p.SetSliderValue(artifact.Rarity, artifact.RarityCap);
        });
        Own(ARTIFACT_RARITYCAP, static (p, artifact) =>
        {
            p.SetTextValue(artifact.RarityCap + 1);
            p.SetImageIndex(artifact.RarityCap);
        });

        void Own(ParameterTypes type, Action<GameParameter, ArtifactData> show) => t.Add(type, static p => p.Bound<ArtifactData>(), show);
    }

    /// <summary>
    /// The text key is built from the enum member's name, so renaming a member changes which text
    /// is looked up. Tokkou and Tokubou also pass the tag into the text, with null replaced by an
    /// empty one.
    /// </summary>
    private static string? GetParamTypeName(ParamTypes type, string? tag = "") => type switch
    {
        ParamTypes.None => null,
        ParamTypes.Tokkou or ParamTypes.Tokubou => LocalizedText.Get("sys." + type, tag ?? ""),
        _ => LocalizedText.Get("sys." + type),
    };

    /// <summary>One of the values that a piece gives, and how much of it comes of polishing.</summary>
    private (BuffEffect.BuffTarget Target, int Gain)? GetEquipItemGain() =>
        Bound<EquipItemParameter>() is { } line && line.equip.Skill?.GetBuffEffect() is { } buff &&
        buff.targets?.ElementAtOrDefault(line.param_index) is { } target && buff.param?.buffs?.ElementAtOrDefault(line.param_index) is { } first
            ? (target, target.value - first.value_ini)
            : null;
}
