using Content.Kit;

namespace Content.Battle;

/// <summary>What fallen foes leave behind, and gems that fly from unit to unit.</summary>
internal static partial class Popups
{
    private static void AddTreasures(QuestAssets assets)
    {
        assets.TreasureBox = Ref.To<TreasureBox>(Folder + "TreasureBox");
        assets.DropGoldEffect = Ref.To<DropGoldEffect>(Folder + "DropGold");
        assets.DropItemEffect = Ref.To<DropItemEffect>(Folder + "DropItem");
        assets.GemDrainEffect_Front = assets.GemDrainEffect_Side = assets.GemDrainEffect_Back = Ref.To<GemParticle>(Folder + "Gem");
        assets.GemDrainHitEffect = Effect("cure");
        assets.GemEffect = Effect("gems");
    }

    [Tree(Folder + "TreasureBox")]
    private static TreasureBox Parcel()
    {
        var parcel = World.Models.Body("CH/BODY/Creatures/parcel");
        var box = parcel.Add<TreasureBox>();
        box.OpenAnimation = Ref.To<AnimationClip>("CHM/parcel_cmn_pickup0");
        (box.DropDelay, box.GoldDelay, box.DropOffset) = (0.35f, 0.3f, Vector3.UnitY * 0.5f);
        return box;
    }

    [Tree(Folder + "DropGold")]
    private static DropGoldEffect Gold()
    {
        var gold = new GameObject("DropGold").Add<DropGoldEffect>();
        var coins = Particles(gold, "shard_solid", Skin.Yolk, Color.FromRgb(0xFFE9A8));
        coins.Looping = false;
        coins.Duration = 0.6f;
        coins.Rate = 0;
        coins.Bursts = [new Burst(0, 16)];
        (coins.Shape, coins.Angle, coins.Gravity) = (EmitterShape.Cone, 24, 0.7f);
        coins.Lifetime = new(0.45f, 0.7f);
        coins.StartSpeed = new(1.2f, 2.2f);
        coins.StartSize = new(0.1f, 0.17f);
        coins.Spin = new(-600, 600);
        coins.Transform.LocalRotation = Angles.Euler(-90, 0, 0);
        coins.Transform.LocalPosition = Vector3.UnitY * 0.4f;
        return gold;
    }

    /// <summary>A spark with a tail, in the colour of gems.</summary>
    [Tree(Folder + "Gem")]
    private static GemParticle Gem()
    {
        var gem = new GameObject("Gem").Add<GemParticle>();
        gem.Speed = 4.5f;
        gem.Damping = 11;
        gem.Delay = 0.35f;
        gem.Accel = 34;
        var (rose, pale) = (Color.FromRgb(0xF58FB0), Color.FromRgb(0xFFD0E4));
        var spark = Particles(gem, "star_solid", Color.White, pale);
        (spark.Rate, spark.Lifetime, spark.StartSize) = (30, 0.12f, 0.24f);
        var tail = Particles(gem, "star_solid", pale, rose);
        tail.Rate = 36;
        tail.Lifetime = new(0.16f, 0.3f);
        tail.StartSize = new(0.08f, 0.16f);
        tail.InWorld = true;
        return gem;
    }

    private static ParticleSystem Particles(Component of, string look, Color from, Color to)
    {
        var particles = new GameObject("Particles").Add<ParticleSystem>();
        particles.Transform.SetParent(of.Transform, keepWorld: false);
        particles.SharedMaterial = Ref.To<Material>("Effects/Shapes/" + look);
        particles.ColorFrom = from;
        particles.ColorTo = to;
        particles.Radius = 0.02f;
        particles.StartSpeed = 0;
        particles.ColorOverLife = new(new GradientKey(0, Color.White), new GradientKey(0.6f, Color.White), new GradientKey(1, Color.White with { A = 0 }));
        return particles;
    }

    [Tree(Folder + "DropItem")]
    private static DropItemEffect Item()
    {
        var drop = Ui.MakeRect("DropItem").GameObject.Add<DropItemEffect>();
        ((RectTransform)drop.Transform).SizeDelta = new(64, 64);
        (drop.Acceleration, drop.Delay, drop.PopSpeed) = (42, 0.7f, 1);
        var plate = Ui.Panel(drop, Plate.Inset, 0).Cover();
        var icon = drop.GameObject.Add<DropItemIcon>();
        (icon.Icon, icon.Tooltip) = (Ui.Picture(plate).Cover(6, 6, 6, 6), false);
        icon.Num = Ui.Badge(plate, "1");
        icon.SecretAmount = icon.Num.GameObject;
        return drop;
    }
}
