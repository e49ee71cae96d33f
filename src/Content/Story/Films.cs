using System.Text;

namespace Content.Story;

/// <summary>The films that open the parts of the story, and the window in which films play.</summary>
internal static class Films
{
    /// <summary>Ends the film that plays.</summary>
    public const string SkipEvent = "FILM_SKIP";

    private const string Prologue = """
        {"music": "BGM_0001/BGM_0001", "shots": [
          {"picture": "Story/Places/qe_st_01_03_far", "seconds": 5.5, "from": [0.5, 0.55, 2], "to": [0.5, 0.5, 1], "caption": "scene.PROLOGUE_1"},
          {"picture": "Story/Places/qe_st_03_03_far", "seconds": 5.5, "from": [0.5, 0.5, 1], "to": [0.52, 0.5, 1.35], "caption": "scene.PROLOGUE_2"},
          {"picture": "Story/Places/qe_st_01_01_far", "seconds": 6, "from": [0.5, 0.5, 1.05], "to": [0.46, 0.48, 1.7], "caption": "scene.PROLOGUE_3"}]}
        """;

    private const string Dot = """
        {"music": "BGM_0001/BGM_0001", "shots": [
          {"picture": "Story/Places/qe_st_03_03_far", "seconds": 5, "from": [0.5, 0.5, 1.3], "to": [0.5, 0.5, 1], "caption": "scene.DOT_1"},
          {"picture": "Story/Places/snowy_pass_clear", "seconds": 5.5, "from": [0.42, 0.5, 1.25], "to": [0.58, 0.5, 1.25], "caption": "scene.DOT_2"},
          {"picture": "Story/Places/snowy_pass_clear", "seconds": 5.5, "from": [0.5, 0.5, 1.25], "to": [0.5, 0.62, 2.2], "caption": "scene.DOT_3"}]}
        """;

    private const string Curtain = """
        {"shots": [{"picture": "Story/Places/meadow_clear", "seconds": 1.2, "from": [0.5, 0.5, 1.2], "to": [0.5, 0.5, 1], "fade": 0.3}]}
        """;

    /// <summary>Their words are texts, so all languages share them.</summary>
    [File("Movies")]
    private static IEnumerable<(string, byte[])> All() =>
        from film in new[] { ("prologue", Prologue), ("dot", Dot), ("curtain", Curtain) }
        from code in "en fr de es".Split(' ')
        select ($"{film.Item1}_{code}.film", Encoding.UTF8.GetBytes(film.Item2));

    [Tree("UI/FullScreenMovie")]
    private static GameObject Window() => Window(SkipEvent);

    /// <summary>For films in the middle of a scene.</summary>
    [Tree("UI/FullScreenMovieDemo")]
    private static GameObject WindowInScenes() => Window("SCENE_" + SkipEvent);

    private static GameObject Window(string skipEvent)
    {
        var top = Ui.Sheet("Film");
        top.Get<CanvasStack>()!.SystemModal = true;
        Ui.Image(top, Color.Black).Cover();
        var film = top.Node<FlowNode_MediaPlayerController>();
        film.m_MediaPlayerWrapper = top.Add<MediaPlayerWrapper>();
        film.m_MediaPlayerWrapper.m_MediaPlayer = top.Add<MoviePlayer>();
        var picture = Ui.Make<VIDA_MovieImage>(top, "Picture").Cover();
        (picture.mMovieController, picture.RaycastTarget) = (film.m_MediaPlayerWrapper.m_MediaPlayer, false);
        var band = Ui.Image(top, Skin.Ink with { A = 0.8f }).Cover(0, 640, 0, 0);
        Ground.SetDark(band, true);
        film.Caption = Ui.Text(band, look: TextLook.Name, align: Align.MiddleCenter).Cover(60, 0, 60, 0);
        film.Caption.Size = 28;
        film.SelDisplay = Ui.TapArea(top).Named("SkipStory").Click(skipEvent).GoesBack();
        var plate = Ui.Panel(film.SelDisplay, Plate.Dark, 0).Place(Align.UpperRight, -24, -18, 150, 38);
        plate.RaycastTarget = false;
        Ui.Text(plate, "Click to skip", TextLook.Strong, Align.MiddleCenter).Cover();
        film.GoForceSkip = Ui.Button(top, "scene.SKIP", icon: Sign.Speed).Named("SkipStory").Place(Align.UpperRight, -24, -18, 172, 52)
            .Click(skipEvent).GoesBack().GameObject;
        var end = top.Node<FlowNode_MediaPlayerDispatchFinishEvent>();
        var skip = top.Event(skipEvent);
        skip.CSMask = 0;
        skip.Link(film, "Skip");
        film.Link("OnReady", film, "Play");
        film.Link(["OnEnd", "OnError", "OnLoadFailed", "OnBufferingTimeout"], end);
        var waiting = Ui.Text(top, "sys.ACCOUNT_WAIT", TextLook.Name, Align.MiddleCenter).Named("Waiting").Cover().Hidden();
        waiting.Color = Color.White;
        film.Switches("OnBufferingStart", waiting, true);
        film.Switches("OnBufferingEnd", waiting, false);
        return top;
    }
}
