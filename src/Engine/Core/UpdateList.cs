/*
 * Keeps components in an array with gaps, so that they can be added or removed while Run is
 * calling them. A component stores its own index in its slot, negative when it is absent, so Add
 * and Remove need no search. Run closes the gaps after its loop.
 */
namespace Engine;

/// <summary>Components that want a call every frame, in the order in which they were enabled.</summary>
internal sealed class UpdateList(bool late = false)
{
    private readonly List<Component?> items = [];
    private int holes;

    public int Count => items.Count;

    public void Add(Component c)
    {
        if (Slot(c) >= 0) return;
        Slot(c) = items.Count;
        items.Add(c);
    }

    public void Remove(Component c)
    {
        ref int slot = ref Slot(c);
        if (slot < 0) return;
        items[slot] = null;
        slot = -1;
        holes++;
    }

    /// <summary>Calls those that were in the list when it had the given length.</summary>
    public void Run(int count)
    {
        // Components added by these calls are appended, so with the count taken beforehand they
        // wait for the next run.
        for (int i = 0; i < count; i++)
        {
            if (items[i] is not { } c) continue;
            try
            {
                if (late) c.LateUpdate();
                else c.Update();
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, c);
            }
        }
        if (holes > 0) Close();
    }

    public void Clear()
    {
        foreach (var c in items)
            if (c is not null) Slot(c) = -1;
        items.Clear();
        holes = 0;
    }

    private ref int Slot(Component c) => ref late ? ref c.LateSlot : ref c.UpdateSlot;

    private void Close()
    {
        // From A, null, B the loop moves B from 2 to 1, corrects its slot and cuts the tail.
        int to = 0;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } c) continue;
            Slot(c) = to;
            items[to++] = c;
        }
        items.RemoveRange(to, items.Count - to);
        holes = 0;
    }
}
