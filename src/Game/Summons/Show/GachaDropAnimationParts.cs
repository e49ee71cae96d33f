/*
 * Fills the places of a cut with tiles. Both forms of Setup hide all places first, so that none
 * stays visible from a longer page before.
 */
namespace VIDA;

/// <summary>The places of a cut into which the results' tiles are put.</summary>
public class GachaDropAnimationParts : Component
{
    public GameObject[] DropObjs = [];

    public void Setup(GameObject?[] tiles, GachaDropData[] drops)
    {
        ResetObj();
        // Stops at the shortest of the three: ten places with three tiles and three results show
        // three places.
        foreach (var (place, tile, drop) in DropObjs.Zip(tiles, drops))
        {
            Put(tile, place);
            place.Get<GachaAnimationParts>()?.Setup(drop.FirstExcite);
        }
    }

    public void Setup(GameObject? tile)
    {
        ResetObj();
        // Without a tile, all places stay hidden.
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
