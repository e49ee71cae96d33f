namespace VIDA;

public abstract partial class FlowNode
{
    /// <summary>Leads from an output of the node that holds it to an input of another.</summary>
    [Serializable]
    public struct Link : IEquatable<Link>
    {
        public FlowNode? Dest;
        public int SrcPinID;
        public int DestPinID;

        /// <summary>Compares the kind of destination, not the object.</summary>
        public readonly bool Equals(Link other) =>
            Dest && other.Dest && Dest!.GetType() == other.Dest!.GetType() && SrcPinID == other.SrcPinID && DestPinID == other.DestPinID;

        public override readonly bool Equals(object? obj) => obj is Link other && Equals(other);

        public override readonly int GetHashCode() => HashCode.Combine(Dest ? Dest!.GetType() : null, SrcPinID, DestPinID);

        public override readonly string ToString() => $"[Link] Dest: {Dest}, SrcPinID: {SrcPinID}, DestPinID: {DestPinID}";
    }
}
