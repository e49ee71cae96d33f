namespace VIDA;

public partial class BattleMap
{
    /// <summary>
    /// The cells from start to goal by which a player's unit walks, over cells whose value in the walkable field is not
    /// negative; null when there is no way. Draws no random numbers.
    /// </summary>
    public Grid[]? FindPath(Unit? unit, int startX, int startY, int goalX, int goalY, int disableHeight, GridMap<int> walkableField)
    {
        if (startX == goalX && startY == goalY) return this[startX, startY] is { } cell ? [cell] : null;
        if (walkableField.get(startX, startY, -1) < 0 || walkableField.get(goalX, goalY, -1) < 0) return null;
        if (mRoot is not null && mRoot.CalcRoot(unit, startX, startY, goalX, goalY, disableHeight, walkableField) &&
            mRoot.GetRoot() is { } path)
            return path;
        return FindWide(startX, startY, goalX, goalY, disableHeight, walkableField);
    }

    private Grid[]? FindWide(int startX, int startY, int goalX, int goalY, int disableHeight, GridMap<int> walkable)
    {
        const int far = int.MaxValue;
        var distance = new GridMap<int>(mWidth, mHeight);
        distance.fill(far);
        if (this[startX, startY] is null) return null;
        distance.set(startX, startY, 0);
        for (int layer = 0; layer < GridCount; layer++)
        {
            for (int y = 0; y < mHeight; y++)
            {
                for (int x = 0; x < mWidth; x++)
                {
                    if (walkable.get(x, y, -1) < 0 || distance.get(x, y) != layer) continue;
                    for (int i = 0; i < 4; i++)
                    {
                        int nx = x + ADJ_OFFSETS[i, 0], ny = y + ADJ_OFFSETS[i, 1];
                        if (this[nx, ny] is not { } next || walkable.get(nx, ny, -1) < 0 || distance.get(nx, ny) != far) continue;
                        if (Math.Abs(next.height - mGrid[x, y].height) >= disableHeight) continue;
                        distance.set(nx, ny, layer + 1);
                        if (nx == goalX && ny == goalY) return WalkBack(goalX, goalY, distance);
                    }
                }
            }
        }
        return null;
    }

    private Grid[] WalkBack(int x, int y, GridMap<int> distance)
    {
        var path = new Grid[distance.get(x, y) + 1];
        for (int left = path.Length - 1; left > 0; left--)
        {
            path[left] = mGrid[x, y];
            for (int i = 0; i < 4; i++)
            {
                int nx = x + ADJ_OFFSETS[i, 0], ny = y + ADJ_OFFSETS[i, 1];
                if (distance.get(nx, ny, -1) != left - 1) continue;
                (x, y) = (nx, ny);
                break;
            }
        }
        path[0] = mGrid[x, y];
        return path;
    }
}
