using Content.World;

namespace Content.Home;

/// <summary>Where the player is at home: each part of the story names one of these towns. One of the crew stands in front, larger than life, and talks.</summary>
internal static class Town
{
    private const float Middle = 10.5f, Front = 0.9f, Size = 2.25f;

    /// <summary>How far the player can look round to each side, and for how long a way of the finger.</summary>
    private const float Aside = 0.9f, Drag = 400;

    /// <summary>Kiln Square in Aldina.</summary>
    [Scene("town001")]
    private static GameObject Aldina() => Scene("home_square", "day", Color.FromRgb(0xA8D4F5), Townsfolk.Aldina());

    /// <summary>Before the soup house, where it has been winter since Tuesday.</summary>
    [Scene("town002")]
    private static GameObject Nordrein()
    {
        var town = Scene("home_fjord", "snow", Color.FromRgb(0xDCE8F6), Townsfolk.Nordrein());
        var air = new GameObject("Snowfall").At(Middle, 3, 3, 0);
        air.Transform.SetParent(town.Transform, keepWorld: false);
        air.Transform.LocalRotation = Angles.Euler(90, 0, 0); // flakes leave it along its z
        var flakes = air.Add<ParticleSystem>();
        flakes.SharedMaterial = Ref.To<Material>("Effects/Shapes/flake_solid");
        (flakes.Shape, flakes.Box, flakes.Rate) = (EmitterShape.Box, new(16, 12, 6), 40);
        flakes.Lifetime = 4;
        flakes.StartSpeed = new(0.5f, 0.9f);
        flakes.StartSize = new(0.05f, 0.12f);
        flakes.Spin = new(-60, 60);
        flakes.ColorOverLife = new(new GradientKey(0, Color.Clear), new GradientKey(0.2f, Color.White), new GradientKey(0.8f, Color.White), new GradientKey(1, Color.Clear));
        return town;
    }

    private static GameObject Scene(string ground, string sky, Color air, Townsfolk people)
    {
        var town = new GameObject("Town", typeof(SceneRoot));
        Rooms.GoesOnLeaving(town);
        var place = new GameObject("Place").At(Middle, 0, Front, 0);
        place.Transform.LocalRotation = Angles.Euler(13, 0, 0) * Angles.Euler(0, 172, 0); // leans back, so as not to be seen from above
        place.Transform.LocalScale = new(Size);
        var shade = new GameObject("Shade").At(Middle, 0, Front, 0);
        People.Shadow(shade);
        shade.InChildren<Projector>(inactive: true)!.OrthographicSize *= Size;
        var talk = new GameObject("Talk", typeof(Canvas), typeof(Raycaster));
        talk.Get<Canvas>()!.SortingOrder = -2; // under the doors
        var (street, square) = (new GameObject("Street"), new GameObject("Square"));
        foreach (var part in (GameObject[])[Grounds.Ground(ground), place, shade, .. people.All()]) part.Transform.SetParent(square.Transform, keepWorld: false);
        square.Transform.SetParent(street.Transform, keepWorld: false);
        foreach (var part in (GameObject[])[street, Eye(sky, air), talk]) part.Transform.SetParent(town.Transform, keepWorld: false);
        var view = LooksRound(talk, street);
        people.Chat(town, view);

        var company = town.Add<HomeUnitManager>();
        company.m_UnitPreviewParent = place.Transform;
        company.ReactionButton = Ui.TapArea(view).Named("Speaker").Place(Align.LowerCenter, 0, 140, 280, 420);
        Bubble(talk, company);
        town.Node<FlowNode_Startup>().Link(company.Pins(), "Refresh");
        Company.Connect(company);
        return town;
    }

    /// <summary>Whoever drags the view sideways sees more of the town, what is near passing faster than what is far.</summary>
    private static Image LooksRound(GameObject talk, GameObject street)
    {
        var scroll = street.Add<GiziScroll>();
        scroll.MinScroll = scroll.MaxScroll = Aside;
        var view = Ui.Image(talk, Color.Clear).Named("View").Cover();
        view.RaycastTarget = true;
        var slider = view.GameObject.Add<BGSlider>();
        (slider.ReviseWidthValue, slider.DefaultScrollRatio, slider.SyncScrollWith) = (Drag, 0.5f, [scroll]);
        return view;
    }

    private static void Bubble(GameObject talk, HomeUnitManager company)
    {
        var bubble = Ui.Bubble(talk).Place(Align.UpperCenter, 340, -180, 300, 116);
        bubble.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        company.SpeakerName = Ui.Text(bubble, "", TextLook.Heading);
        company.SpeakerName.Color = Skin.Cobalt;
        company.SpeechText = Ui.Text(bubble);
        company.SpeechBubble = bubble.Hidden().GameObject;
    }

    private static GameObject Eye(string sky, Color air)
    {
        var eye = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        eye.FieldOfView = 34;
        eye.Near = 0.5f;
        eye.Far = 60;
        eye.Background = air;
        eye.Transform.Position = new(Middle, 3.9f, -6.3f);
        eye.Transform.Rotation = Angles.Euler(18, 0, 0);
        Skies.Behind(eye, sky);
        return eye!;
    }
}
