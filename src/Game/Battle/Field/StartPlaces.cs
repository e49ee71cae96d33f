namespace VIDA;

/// <summary>Where a party begins, which may have been placed on another ground.</summary>
public static class StartPlaces
{
    /// <summary>
    /// A wish holds if the ground has that place and nobody before wants it too. The others take the lowest places that nobody wants.
    /// For whom none is left, there is −1.
    /// </summary>
    public static int[] Fit(int[] wanted, int count)
    {
        var taken = new HashSet<int>();
        int[] places = Array.ConvertAll(wanted, place => place >= 0 && place < count && taken.Add(place) ? place : -1);
        for (int i = 0; i < places.Length; i++)
            if (places[i] < 0) places[i] = Enumerable.Range(0, count).Where(taken.Add).Append(-1).First();
        return places;
    }
}
