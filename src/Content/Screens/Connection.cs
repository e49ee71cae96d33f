using Content.Home;
using Content.Quests;
using static VIDA.FlowNode_ChangeSceneByNetwork;

namespace Content.Screens;

/// <summary>What the player sees of trouble with the server.</summary>
internal static class Connection
{
    [Tree("e/UI/NetworkRetryWindow")]
    private static GameObject Retry()
    {
        var window = Ui.Window<NetworkRetryWindow>("NetworkRetryWindow", WindowSize.Small).Plays(Motions.Dialog(), always: true).OverAll();
        var closer = window.GameObject.Add<WindowCloser>();
        window.Title = Ui.Header(window, "Connection lost");
        window.Message = Ui.Text(window, "The server could not be reached.", align: Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        window.ButtonQuit = Ui.Button(footer, "embed.QUIT").Grow();
        window.ButtonCancel = Ui.Button(footer, "To the title").Grow().Click(closer.Close);
        window.ButtonOk = Ui.Button(footer, "Try again", ButtonKind.Yolk).Grow().Click(closer.Close);
        return window.GameObject;
    }

    [Tree("e/UI/NetworkErrorWindow")]
    private static GameObject Error()
    {
        var window = Ui.Window<NetworkErrorWindow>("NetworkErrorWindow", WindowSize.Small).Plays(Motions.Dialog(), always: true).OverAll();
        var closer = window.GameObject.Add<WindowCloser>();
        window.Title = Ui.Header(window, "Connection error");
        window.StatusCode = Ui.Text(window, "0", TextLook.Secondary, Align.MiddleCenter);
        window.Message = Ui.Text(window, "Something went wrong between here and the server.", align: Align.MiddleCenter).Grow(1, 1);
        var footer = Ui.Footer(window);
        window.MaintenanceSite = Ui.Button(footer, "embed.SITE_MAINTENANCE").Grow().Click(window.OpenMaintenanceSite).Hidden().GameObject;
        window.VersionUpSite = Ui.Button(footer, "embed.SITE_VERSION").Grow().Click(window.OpenVersionUpSite).Hidden().GameObject;
        window.m_Button = Ui.Button(footer, "To the title", ButtonKind.Yolk).Grow().Click(closer.CloseAndRestart);
        return window.GameObject;
    }

    /// <summary>Opens the error window for every failure that ends a request for good.</summary>
    [Tree("NetworkErrorHandler")]
    private static GameObject Handler()
    {
        var handler = new GameObject("NetworkErrorHandler");
        var show = handler.Node<FlowNode_GUI>(n =>
        {
            n.ResourcePath = "e/UI/NetworkErrorWindow";
            n.SystemModal = true;
        });
        foreach (string notice in new[] { "ERROR_NETWORK", "MAINTENANCE_NETWORK", "VERSION_MISMATCH_NETWORK", "ERROR_APP_QUIT" })
            handler.Hearing(notice).Link(show, "Create");
        Notices(handler, show);
        return handler;
    }

    /// <summary>
    /// The server has something to say, such as that it has closed a room: whoever is in one reads it and goes on from home, or from the room as
    /// it is now. Elsewhere only the title helps.
    /// </summary>
    private static void Notices(GameObject handler, FlowNode_GUI failure)
    {
        var place = handler.Hearing("SERVER_NOTIFY").Link(handler.Node<FlowNode_GetCurrentScene>());
        place.Link(["Single", "Multi", "Title"], failure, "Create");
        var way = place.Link(["Home", "HomeMulti"], handler.Node<FlowNode_ChangeSceneByNetwork>());
        var elsewhere = place.Link("Other", handler.Node<FlowNode_IsAtHome>()); // such as at the foot of the crew tower
        elsewhere.Link("Yes", way);
        elsewhere.Link("No", failure, "Create");
        way.Link(PIN_OUT_DO_NOTHING, Words(500));
        way.Link(PIN_OUT_GO_TO_HOME, Words(501)).Link("Done", handler.Node<FlowNode_SetForceSceneChange>(), "True").Link(handler.To(null)); // also for those who are at home already
        way.Link(PIN_OUT_RELOAD_SCENE, Words(502)).Link("Done", Rooms.OpensAnew(handler), "True");

        FlowNode_EmbedSystemMessage Words(int code) => handler.Message($"errorcode.{code}_MESSAGE");
    }

    [Tree("e/UI/NetworkIndicator")]
    internal static GameObject Indicator()
    {
        var top = new GameObject("NetworkIndicator", typeof(RectTransform), typeof(Canvas));
        var indicator = top.Add<NetworkIndicator>();
        indicator.Body = OneMoment(top, "Body").Place(Align.LowerRight, -24, 24, 176, 36).GameObject;
        return top;
    }

    private static Image OneMoment(GameObject top, string name)
    {
        var plate = Ui.Panel(top, Plate.Inset, 5).Named(name);
        plate.GameObject.Add<CanvasGroup>();
        var line = Ui.Line(plate);
        Ui.Icon(line, Emblem.Cup, 26);
        Ui.Text(line, "One moment…", TextLook.Secondary);
        return plate;
    }

    /// <summary>The same for scenes that ask often and are full: it comes only when an answer takes long, where no button lies below.</summary>
    internal static GameObject PatientIndicator()
    {
        var top = Indicator();
        top.Get<Canvas>()!.SortingOrder = 890; // over every room
        var indicator = top.Get<NetworkIndicator>()!;
        indicator.Patience = 0.6f;
        AtTheTop(indicator.Body.Get<Image>()!);

        // The way to another room says so too if it takes long, over the tiles that cover the screen.
        var loading = AtTheTop(OneMoment(top, "Loading"));
        var above = loading.GameObject.Add<Canvas>();
        (above.OverrideSorting, above.SortingOrder) = (true, short.MaxValue);
        loading.Plays(new MotionGraph().State("late", new MotionClip().Fade(0, 0, 1).Fade(0, 1, 0.3f, begin: 1)));
        indicator.loadingScreen = loading.GameObject;
        return top;

        static Image AtTheTop(Image plate) => plate.Place(Align.UpperCenter, -108, -2, 176, 36); // even the highest window has its heading below
    }

    /// <summary>Gives a window its own sheet over everything else, since any scene may lie below.</summary>
    internal static T OverAll<T>(this T window) where T : Component
    {
        foreach (var part in new[] { typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack) }) window.GameObject.Add(part);
        window.Get<CanvasStack>()!.SystemModal = true;
        return window;
    }
}
