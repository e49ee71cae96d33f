namespace Content.World;

/// <summary>Tells the game where figures hold things and how tall they are, and gives them shadows.</summary>
internal static class Rigs
{
    public const string Locks = "CH/SWAY/locks";

    private const string Cape = "CH/SWAY/cape";
    private const string Root = "Bip001", Head = "Bip001 Head", Cloth = "Bip001 Cloth", RightGrip = "Right Grip", LeftGrip = "Left Grip", Mount = "Mount";

    // Heads are all alike.
    private const float HeadHeight = 0.43f;
    private const float CreatureHeight = 0.8f;

    // Where gauges float over ground without an offset, half of which counts; and how far they keep from the hair.
    private const float GaugeHeight = 1, Air = 0.06f;

    /// <param name="top">How high its mesh reaches. Heads have their own.</param>
    /// <param name="worn">How far hair and hat reach above the joint of the head.</param>
    public static void Settle(GameObject body, Matrix4x4[] joints, float top, float worn)
    {
        var nodes = body.Get<ClipPlayer>()!.AllInChildren<Transform>(inactive: true).Select(static t => t.GameObject.Name).ToList();
        int head = nodes.IndexOf(Head) - 1;
        var settings = body.Add<CharacterSettings>();
        settings.Rig = new RigSetup
        {
            Name = body.Name,
            RootBoneName = Root,
            RightHand = head < 0 ? "" : RightGrip,
            LeftHand = head < 0 ? "" : LeftGrip,
            Height = head < 0 ? CreatureHeight : joints[head].Translation.Y + HeadHeight,
        };
        if (head >= 0) top = joints[head].Translation.Y + Math.Max(worn, HeadHeight);
        settings.UIDispOffset = 2 * (top * new GameSettings.QuestSettings().MapCharacterScale + Air - GaugeHeight);
        settings.ShadowProjector = Ref.To<Projector>("CH/SHADOW");
        if (nodes.Contains(Cloth)) Sways(body, Cape);
    }

    /// <summary>Clips swing capes and long hair as the figure moves by itself. This lets them trail when it runs on, turns and stops.</summary>
    public static void Sways(GameObject part, string how) => part.Add<YuremonoInstance>().Param = Ref.To<YuremonoParam>(how);

    /// <summary>Gives a body something to ride on, which stays away until a job asks for it.</summary>
    public static void Saddle(GameObject body, GameObject mount)
    {
        mount.Name = Mount;
        mount.Transform.SetParent(body.Transform, false);
        mount.SetActive(false);
        body.Get<CharacterSettings>()!.RidingModelNames = [Mount];
    }

    [Data(Cape)]
    private static YuremonoParam CapeSway() => Hanging(Cloth, length: 0.41f, limit: 32);

    [Data(Locks)]
    private static YuremonoParam HairSway() => Hanging("Tail", length: 0.44f, limit: 28);

    private static YuremonoParam Hanging(string bone, float length, float limit) => new()
    {
        Targets =
        [
            new()
            {
                TargetName = bone, Length = length, AngularLimit = limit, ForwardAxis = YuremonoParam.Axes.YNegative,
                Kinematic = 0.2f, Gravity = 0, Damping = 14, Acceleration = 90,
            },
        ],
    };

    [Tree("CH/SHADOW")]
    private static GameObject Shadow()
    {
        var shadow = new GameObject("Shadow", typeof(Projector));
        shadow.Transform.LocalPosition = new(0, 1, 0);
        shadow.Transform.LocalRotation = Angles.Euler(90, 0, 0);
        var projector = shadow.Get<Projector>()!;
        (projector.OrthographicSize, projector.Near, projector.Far) = (0.36f, 0, 4);
        projector.Material = Ref.To<Material>("CH/shadow");
        return shadow;
    }

    [File("CH/shadow.material")]
    private static byte[] ShadowLook() => MaterialFile.Write(new Material(Shader.Find(Shader.Names.BlobShadow)!));
}
