namespace Content.Screens;

/// <summary>Signs on a quest that today costs less or brings more.</summary>
internal static class Campaigns
{
    private const string Signs = "UI/Campaigns";

    public static QuestCampaignCreate AddTo(EngineObject line)
    {
        var signs = Ui.Line(line).Named("Campaigns").GameObject.Add<QuestCampaignCreate>();
        signs.QuestCampaignItem = Ref.To<GameObject>(Signs);
        return signs;
    }

    [Tree(Signs)]
    private static GameObject List()
    {
        var line = Ui.Line(Ui.MakeRect("Campaigns"), 6);
        var list = line.GameObject.Add<QuestCampaignList>();
        list.TemplateAp = Mark("stamina", TagLook.Good);
        list.TemplateExpPlayer = Mark("player's experience", TagLook.Yolk);
        list.TemplateExpUnitAll = Mark("crew's experience", TagLook.Yolk);
        list.TemplateDrapItem = Mark("finds", TagLook.Yolk);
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
