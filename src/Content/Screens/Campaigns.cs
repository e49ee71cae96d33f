using Content.Tables;

namespace Content.Screens;

/// <summary>Signs on a quest that today costs less or brings more.</summary>
internal static class Campaigns
{
    private const string Signs = "UI/Campaigns", ShortSigns = "UI/CampaignsShort";

    /// <param name="isShort">Only factors and pictures, for rows whose words stand elsewhere.</param>
    public static QuestCampaignCreate AddTo(EngineObject line, bool isShort = false)
    {
        var signs = Ui.Line(line).Named("Campaigns").GameObject.Add<QuestCampaignCreate>();
        signs.QuestCampaignItem = Ref.To<GameObject>(isShort ? ShortSigns : Signs);
        return signs;
    }

    /// <summary>The shards of all units, by which such signs show whom they are about.</summary>
    [Data("ItemIcon/small")]
    private static SpriteSheet Shards() => new()
    {
        Items = [.. Sheet.Read("Units").Rows.Select(static row => "it_shard_" + row["id"].ToLowerInvariant())
            .Select(static icon => new SpriteSheet.Item { n = icon, s = Ref.To<Sprite>("ItemIcon/" + icon) })],
    };

    [Tree(ShortSigns)]
    private static GameObject ShortList()
    {
        var line = Ui.Line(Ui.MakeRect("Campaigns"), 6);
        var list = line.GameObject.Add<QuestCampaignList>();
        (list.TemplateAp, list.TemplateDrapItem) = (Factor(Sign.Boot, TagLook.Good), Factor(Sign.Gift));
        (list.TemplateExpPlayer, list.TemplateExpUnitAll, list.TemplateExpUnit) = (Factor(Sign.Book), Factor(Sign.Unit), Factor(null));
        list.TemplateExpUnit.Get<QuestCampaignIcon>()!.UnitIcon = Ui.Image(list.TemplateExpUnit.Transform).Named("Unit").Size(24, 24);
        list.TemplateTrustUp = list.TemplateTrustIncidence = list.TemplateTrustSpecific = Ui.Tag(line, look: TagLook.Yolk, sign: Sign.Heart).Named("trust").Hidden().GameObject;
        list.TemplateInspirationSkill = Ui.Tag(line, look: TagLook.Yolk, sign: Sign.Spark).Named("inspiration").Hidden().GameObject;
        return line.GameObject;

        GameObject Factor(Sign? what, TagLook look = TagLook.Yolk)
        {
            var tag = Ui.Tag(line, look: look).Named(what?.ToString() ?? "Unit");
            tag.GameObject.Add<QuestCampaignIcon>().Text = Ui.Word(tag);
            Ui.Word(tag, "×");
            if (what is { } sign) Ui.Icon(tag, sign, 17);
            return tag.Hidden().GameObject;
        }
    }

    [Tree(Signs)]
    private static GameObject List()
    {
        var line = Ui.Line(Ui.MakeRect("Campaigns"), 6);
        var list = line.GameObject.Add<QuestCampaignList>();
        list.TemplateAp = Mark("stamina", TagLook.Good);
        list.TemplateExpPlayer = Mark("player’s experience", TagLook.Yolk);
        list.TemplateExpUnitAll = Mark("crew’s experience", TagLook.Yolk);
        list.TemplateExpUnit = Mark("experience", TagLook.Yolk);
        list.TemplateExpUnit.Get<QuestCampaignIcon>()!.UnitIcon = Ui.Image(list.TemplateExpUnit.Transform).Named("Unit").Size(24, 24);
        list.TemplateDrapItem = Mark("finds", TagLook.Yolk);
        list.TemplateTrustUp = Ui.Tag(line, "Cards gain more trust", TagLook.Yolk).Named("trust").Hidden().GameObject;
        list.TemplateTrustIncidence = Ui.Tag(line, "Trust more often", TagLook.Yolk).Named("trust more often").Hidden().GameObject;
        list.TemplateTrustSpecific = Ui.Tag(line, look: TagLook.Yolk).Named("favourite card").Hidden().GameObject;
        list.TemplateTrustSpecific.Add<QuestCampaignIcon>().Favourite = Ui.Word(list.TemplateTrustSpecific.Transform);
        Ui.Word(list.TemplateTrustSpecific.Transform, "+ trust");
        list.TemplateInspirationSkill = Mark("inspiration:", TagLook.Yolk);
        list.TemplateInspirationSkill.Get<QuestCampaignIcon>()!.Favourite = Ui.Word(list.TemplateInspirationSkill.Transform);
        return line.GameObject;

        GameObject Mark(string what, TagLook look)
        {
            var tag = Ui.Tag(line, look: look).Named(what);
            tag.GameObject.Add<QuestCampaignIcon>().Text = Ui.Word(tag);
            Ui.Word(tag, "× " + what);
            return tag.Hidden().GameObject;
        }
    }
}
