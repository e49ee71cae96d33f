/*
 * Registers the displays for growing units, artifacts and runes, and a mix of small entries for
 * items, filters, challenge pictures and login. Entries look up their bound record when they run;
 * Kind and Rune fix that lookup for unit kinds and runes. Keys that behave alike are registered in
 * loops. WhyNoDiamond chooses the reason shown when an artifact cannot rise in rarity, and the
 * challenge entries share the sheet named by ChallengePictures.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// What makes units, artifacts and runes grow, and small facts of things.
public partial class GameParameter
{
    private static void AddGrowth(ValueTable t)
    {
        t.Text(UNIT_EXTRA_PARAM_MOVE, static p => p.GetUnitData() is { } unit ? $"{unit.Status.param.mov}" : null);
        t.Text(UNIT_EXTRA_PARAM_JUMP, static p => p.GetUnitData() is { } unit ? $"{unit.Status.param.jmp}" : null);
        Kind(UNITPARAM_ICON_SMALL, static unit => AssetPath.UnitIconSmall(unit, null));
        Kind(UNITPARAM_ICON_MEDIUM, static unit => AssetPath.UnitIconMedium(unit, null));
        Kind(UNITPARAM_IMAGE, static unit => AssetPath.UnitImage(unit, null));
        Kind(UNITPARAM_EYE_IMAGE, static unit => AssetPath.UnitEyeImage(unit, null));
        t.Add(UNIT_BIRTH_ICON, static p => p.Bound<UnitData>(), static (p, unit) => p.SetImageBySpriteSheet($"{unit.UnitParam.birthID}"), static _ => { });
        t.When(UNIT_INVALID_SKILL_ENABLE, static _ => GameManager.Instance.MasterParam.FixParam.GetIsInvalidSkillEnable());
        t.When(UNIT_CAN_EVOLUTION_ENABLE, static p => p.Bound<UnitData>()?.CheckUnitRarityUp() == true);
        // The pattern also fails for a missing job and for a null text, so neither needs its own
        // test.
        t.When(IS_JOB_DESC_CH, static p => p.GetJobParam() is { DescCharacteristic.Length: > 0 });
        t.When(IS_JOB_DESC_OT, static p => p.GetJobParam() is { DescOther.Length: > 0 });

        t.When(UNIT_TOBIRA_CAN_UNLOCK, static p => p.Bound<UnitData>()?.CanUnlockTobira() == true);
        t.Add(UNIT_TOBIRA_UNLOCK_COST, static p => p.Bound<TobiraRecipeParam>(), static (p, recipe) => p.SetTextValue(recipe.Cost));
        foreach (var type in new[] { UNIT_TOBIRA_UNLOCK_AMOUNT, UNIT_TOBIRA_ENHANCE_AMOUNT }) t.Add(type, static p => p.Bound<TobiraEnhanceRecipe>(), static (p, need) => p.SetTextValue(need.Amount));
        t.Add(UNIT_TOBIRA_UNLOCK_REQAMOUNT, static p => p.Bound<TobiraEnhanceRecipe>(), static (p, need) => p.SetTextValue(need.RequiredAmount), static _ => { });
        t.Add(UNIT_TOBIRA_ENHANCE_REQAMOUNT, static p => p.Bound<TobiraEnhanceRecipe>(), static (p, need) =>
        {
            p.SetTextValue(need.RequiredAmount);
            // Having 3 of 5 tints the number and 5 of 5 does not. White is set explicitly so that
            // the tint goes away once the amount suffices.
            p.SetTextColor(need.Amount < need.RequiredAmount ? Tints.Lack : Color.White);
        }, static _ => { });
        foreach (var type in new[] { UNIT_TOBIRA_LEVEL_ICON, UNIT_TOBIRA_LEVEL_ICON2 })
        {
            t.Add(type, static p => p.Bound<TobiraData>(), static (p, door) =>
            {
                // Index counts from 0, so ViewLv 3 reaches the icons 0, 1 and 2. Without an image
                // array the level is written as text. With one, only UNIT_TOBIRA_LEVEL_ICON hides
                // the unreached icons; the second key keeps them visible with picture 0.
                bool reached = door.ViewLv > p.Index;
                if (!p.mImageArray) p.SetTextValue(door.ViewLv);
                else if (p.ParameterType == UNIT_TOBIRA_LEVEL_ICON) p.Show(reached);
                p.SetImageIndex(reached ? 1 : 0);
            });
        }

        t.Add(ITEM_RARITY, static p => p.GetItemParam(), static (p, item) => p.SetSprite(GameSettings.Instance.ArtifactIcon_Rarity, item.rare));
        // The && binds before the ||: an empty flavor falls back to Expr at any index, and index 1
        // also does so when HasFlavor is false.
        t.Text(ITEM_FLAVORORDESC, static p => p.GetItemParam() is { } item ? string.IsNullOrEmpty(item.Flavor) || p.Index == 1 && !item.HasFlavor ? item.Expr : item.Flavor : null);
        t.Number(ITEM_INTTONUM, static p => DataSource.FindDataOfClass(p.GameObject, 0));
        t.Add(SHOP_LIMITED_ITEM_BUYAMOUNT_MSG, static p => p.Bound<LimitedShopItem>(), static (p, item) => p.SetTextValue(LocalizedText.Get("sys.MSG_EVENT_SHOP_REMAINING_EXCHANGE", item.remaining_num)), static _ => { });

        t.Add(TRUTH_EQUIPMENT_LVUP_HAVE_ITEM_NUM, static p => p.Bound<TruthEquipmentLvupWindow.CostData>(), static (p, cost) => p.SetTextValue(cost.HaveNum), static _ => { });
        t.Add(TRUTH_EQUIPMENT_LVUP_NEED_ITEM_NUM, static p => p.Bound<TruthEquipmentLvupWindow.CostData>(), static (p, cost) =>
        {
            p.SetTextValue(cost.NeedNum);
            p.SetTextColor(cost.HaveEnougthItems ? Color.White : Tints.Lack);
        }, static _ => { });

        t.Text(ARTIFACT_FLAVOR, static p => p.GetArtifactParam()?.Flavor);
        // Index 1 holds for a piece that is not a favorite, every other index for one that is. The
        // mark is read from the player's own piece with the same id, not from the bound record,
        // and a piece that is not found counts as no favorite.
        t.When(ARTIFACT_ISFAVORITE, static p => Player.FindArtifactByUniqueID(p.Bound<ArtifactData>()?.UniqueID ?? 0) is { IsFavorite: true } == (p.Index != 1));
        t.Add(ARTIFACT_EVOLUTION_COND, static p =>
        {
            // Null means that nothing is bound or that nothing stands in the way, and hides the
            // object; otherwise the short code completes the text key.
            string? lack = WhyNoDiamond(p.Bound<ArtifactData>());
            p.Show(lack is not null);
            if (lack is not null) p.SetTextValue(LocalizedText.Get("sys.ARTI_RARITYUP_" + lack));
        });
        t.Add(ARTIFACT_EVOLUTION_RARITY, static p =>
        {
            var artifact = p.Bound<ArtifactData>();
            p.Show(artifact?.CheckEnableRarityUp() == ArtifactData.RarityUpResults.Success);
            // The object is active only if Show was given true, which needs a bound artifact;
            // artifact! relies on that order. The picture is that of the next rarity: rarity 2
            // takes index 3.
            if (p.GameObject.Active) p.SetImageIndex(artifact!.Rarity + 1);
        });
        // The instance type decides which record holds the amount; other types, or a missing
        // record, give no text.
        t.Text(ARTIFACT_AMOUNT, static p => (ArtifactInstanceTypes)p.InstanceType switch
        {
            ArtifactInstanceTypes.Trophy => p.Bound<ArtifactRewardData>()?.Num,
            ArtifactInstanceTypes.QuestReward => p.GetObjective(p.GetQuestParamAuto())?.itemNum,
            _ => null,
        } is { } amount ? Written.Number(amount) : null);
        t.When(ARTIFACT_RECOMMEND_BADGE, static p => p.Bound<RecommendedArtifactViewParam>() is { IsRecommend: true });
        t.Text(FILTER_ARTIFACT_TYPE_NAME, static p => p.GetArtifactParam() is { } artifact ? LocalizedText.Get("sys.ARTI_TYPE", artifact.TagForDisplay) : null);
        t.Add(FILTER_TOGGLE_NAME, static p => p.Bound<FilterUtility.FilterBindData>(), static (p, filter) => p.InChildren<Label>()?.Text = filter.Name, static _ => { });
        t.Add(FILTER_TOGGLE_ARTIFACT_TYPE, static p => p.Bound<FilterUtility.FilterBindData>(), static (p, filter) => p.SetImageIndex((int)filter.EquipType));
        // Copies the first child until there is one more child than the rarity: rarity 2 ends with
        // three. Without a child there is nothing to copy, so the loop must not start. Surplus
        // children are not removed, so a lower rarity bound later keeps the earlier count.
        t.Add(FILTER_TOGGLE_RARITY, static p => p.Bound<FilterUtility.FilterBindData>(), static (p, filter) =>
        {
            while (p.Transform.ChildCount > 0 && p.Transform.ChildCount <= filter.Rarity) Objects.Copy(p.Transform.Child(0).GameObject, p.Transform);
        }, static _ => { });

        t.Add(RUNE_SETEFFECT_ICON, static p =>
        {
            // Without a sprite sheet the whole object is hidden. With one, the single = in the
            // second condition is an assignment: it switches the icon on or off and then tests the
            // same value, so the sprite is set only if there is a rune.
            if (p.Get<ImageSpriteSheet>() is not { } icon) p.Show(false);
            else if (icon.Enabled = p.GetRuneParam() is not null) icon.SetSprite($"{p.GetRuneParam()!.SetEffTypeIconIndex}");
        });
        Rune(RUNE_ICON, static (p, rune) => p.LoadIconOrReset(AssetPath.ItemIcon(rune.Item)));
        Rune(RUNE_RARITY_FRAME, static (p, rune) => p.SetSprite(GameSettings.Instance.ArtifactIcon_Frames, rune.Item?.rare ?? 0));
        Rune(RUNE_FAVORITE_ICON, static (p, rune) => p.SetImageIndex(rune.IsFavorite ? 1 : 0));

        // The folder is part of the sprite's name within one shared sheet. With no category bound
        // the name is null, which makes SetSpriteOfSheet clear the picture.
        foreach (var (type, folder) in new[] { (CHALLENGEMISSION_IMG_HELP, "help/"), (CHALLENGEMISSION_IMG_BUTTON, "button/") })
            t.Add(type, p => p.SetSpriteOfSheet(ChallengePictures, p.Bound<ChallengeCategoryParam>() is { } page ? folder + page.iname : null));
        t.Add(CHALLENGEMISSION_IMG_REWARD, static p => p.SetSpriteOfSheet(ChallengePictures, p.Bound<TrophyParam>() is { } mission ? "reward/" + mission.iname : null));
        // Ranks count from 1 and pictures from 0, so rank 1 takes picture 0.
        t.Add(ARENA_RANKING_RANK_ICON, static p => p.Bound<ArenaRewardParam>(), static (p, band) => Showing.Put(p.mImageArray, band.mRank - 1), static _ => { });
        // Only a stored value of 1 gives the logout text; a missing or different one gives null.
        t.Text(GLOBAL_FACEBOOK_LOGIN, static _ => PlayerPrefsUtility.GetInt("AccountLinked") == 1 ? LocalizedText.Get("sys.FB_LOGOUT") : null);
        t.Add(GLOBAL_APPLE_LOGIN, static p => p.HideParent());

        void Kind(ParameterTypes type, Func<UnitParam, string?> path) => t.Add(type, static p => p.Bound<UnitParam>(), (p, unit) => p.LoadIconOrReset(path(unit)));

        void Rune(ParameterTypes type, Action<GameParameter, RuneData> show) => t.Add(type, static p => p.GetBindRuneData()?.Rune, show);

        // The result is a set of flags, so several obstacles can be present at once and the order
        // of the cases decides which is told. NoLv together with NoGold gives NOLV. Whatever is
        // left after the three tests is reported as NOMTRL.
        static string? WhyNoDiamond(ArtifactData? artifact) => artifact?.CheckEnableRarityUp() switch
        {
            null or ArtifactData.RarityUpResults.Success => null,
            var lack when (lack & ArtifactData.RarityUpResults.RarityMaxed) != 0 => "MAX",
            var lack when (lack & ArtifactData.RarityUpResults.NoLv) != 0 => "NOLV",
            var lack when (lack & ArtifactData.RarityUpResults.NoGold) != 0 => "NOGOLD",
            _ => "NOMTRL",
        };
    }

    private const string ChallengePictures = "ChallengeMission/ChallengeMission_Images";
}
