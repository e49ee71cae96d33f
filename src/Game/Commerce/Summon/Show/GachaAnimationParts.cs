namespace VIDA;

/// <summary>A piece of the show that comes in three colours.</summary>
public class GachaAnimationParts : Component
{
    public GameObject?[] LowObjects = [], MiddleObjects = [], HighObjects = [];
    public StateType SType;

    /// <summary>Which of two colours it takes, where the kiln changes its mind.</summary>
    public enum StateType : byte
    {
        None = 0,
        Before = 1,
        After = 2,
    }

    public StateType state => SType;

    public void Setup(int colour)
    {
        Reset();
        foreach (var part in colour switch { 1 => LowObjects, 2 => MiddleObjects, 3 => HighObjects, _ => [] }) GameUtility.SetGameObjectActive(part, true);
    }

    public void Reset()
    {
        foreach (var part in LowObjects.Concat(MiddleObjects).Concat(HighObjects)) GameUtility.SetGameObjectActive(part, false);
    }
}

/// <summary>The places of a cut into which the results' tiles are put.</summary>
public class GachaDropAnimationParts : Component
{
    public GameObject[] DropObjs = [];

    public void Setup(GameObject?[] tiles, GachaDropData[] drops)
    {
        ResetObj();
        foreach (var (place, tile, drop) in DropObjs.Zip(tiles, drops))
        {
            Put(tile, place);
            place.Get<GachaAnimationParts>()?.Setup(drop.FirstExcite);
        }
    }

    public void Setup(GameObject? tile)
    {
        ResetObj();
        if (tile && DropObjs is [var place, ..]) Put(tile, place);
    }

    public void ResetObj()
    {
        foreach (var place in DropObjs) GameUtility.SetGameObjectActive(place, false);
    }

    private static void Put(GameObject? tile, GameObject place)
    {
        place.SetActive(true);
        tile.OrNull()?.Transform.SetParent(place.Transform, keepWorld: false);
        GameUtility.SetGameObjectActive(tile, true);
    }
}

/// <summary>Holds the picture of a featured unit that is about to appear.</summary>
public class GachaPickupParts : Component
{
    public RawImage? Image;

    protected override void OnDestroy() => Image.OrNull()?.Texture = null;
}
