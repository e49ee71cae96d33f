namespace VIDA;

/// <summary>Curves by name.</summary>
public class CurveAsset : DataAsset
{
    public CurveStruct[] Curves = [];

    /// <summary>Of several with one name, the last counts.</summary>
    public AnimationCurve? FindCurve(string name) => Array.FindLast(Curves, c => c.Name == name)?.Curve;

    [Serializable]
    public class CurveStruct
    {
        public string Name = "";
        public AnimationCurve Curve = new();
    }
}
