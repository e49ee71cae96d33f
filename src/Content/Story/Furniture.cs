namespace Content.Story;

/// <summary>What every scene has: backdrop and fade, the three buttons, and the log of lines.</summary>
internal static class Furniture
{
    private const float ButtonWidth = 172, ButtonStep = 184;

    [Tree("Event2dAssets/EventBackGround")]
    private static GameObject Backdrop() => Sheet<EventBackGround>("Backdrop").GameObject;

    [Tree("Event2dAssets/Event2dFade")]
    private static GameObject Fade()
    {
        var fade = Sheet<Event2dFade>("Fade");
        fade.mImage = fade.Get<RawImage>();
        return fade.GameObject;
    }

    [Tree("Event2dAssets/BtnSkip")]
    private static GameObject Skip()
    {
        var quit = Corner<EventQuit>("SkipStory", "scene.SKIP", Sign.Speed, 0, out var button);
        button.Click(quit.Quit).GoesBack();
        return quit.GameObject;
    }

    [Tree("UI/BtnSkip_movie")]
    private static GameObject SkipOnStage() => Skip();

    [Tree("UI/BtnLogAuto")]
    private static GameObject Auto()
    {
        var auto = Corner<EventMessageAuto>("Auto", "scene.AUTO", Sign.Auto, 1, out var button);
        button.Click(auto.OnClick);
        Ui.Button(auto, "scene.AUTO", ButtonKind.Yolk, icon: Sign.Auto).Named("Enable").Cover().Click(auto.OnClick).Hidden();
        return auto.GameObject;
    }

    [Tree("UI/BtnLog")]
    private static GameObject Log()
    {
        var log = Corner<EventMessageLog>("Log", "scene.LOG", Sign.Book, 2, out var button);
        button.Click(log.OnClick);
        return log.GameObject;
    }

    [Tree("UI/BackLog")]
    private static GameObject BackLog()
    {
        var log = Ui.Window("BackLog", WindowSize.Large).GameObject.Add<EventBackLog>();
        Ui.Header(log, "scene.LOG_TITLE");
        var list = log.mScrollRect = Ui.List(log);
        var row = log.mBackLogItemTemplate = Ui.Row<EventBackLogContent>(list, 58).Hidden();
        log.mBackLogItemParent = row.Transform.Parent;
        row.m_LogName = Ui.Text(row, look: TextLook.Heading).Size(170);
        row.m_LogName.Color = Skin.Cobalt;
        row.m_LogText = Ui.Text(row).Grow();
        row.m_LogText.Size = 20;
        Ui.Button(Ui.Footer(log), "scene.LOG_CLOSE").Size(240).Click(log.Close).GoesBack();
        return log.GameObject;
    }

    private static T Sheet<T>(string name) where T : Component
    {
        var rect = Ui.MakeRect(name);
        Ui.Stretch(rect);
        rect.GameObject.Add<RawImage>();
        return rect.GameObject.Add<T>();
    }

    /// <param name="place">Counted from the right.</param>
    private static T Corner<T>(string name, string text, Sign sign, int place, out VIDA_Button button) where T : Component
    {
        var holder = Ui.MakeRect(typeof(T).Name).Place(Align.UpperRight, -24 - place * ButtonStep, -18, ButtonWidth, 52);
        button = Ui.Button(holder, text, icon: sign).Named(name).Cover();
        return holder.GameObject.Add<T>();
    }
}
