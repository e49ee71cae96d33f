namespace VIDA;

/// <summary>What of a figure sways, and how.</summary>
public class YuremonoParam : DataAsset
{
    public TargetParam[] Targets = [];
    public SkirtTraceParam[] SkirtTraceTargets = [];

    /// <summary>The side of a bone that points along it.</summary>
    public enum Axes
    {
        XNegative = 0,
        XPositive = 1,
        YNegative = 2,
        YPositive = 3,
        ZNegative = 4,
        ZPositive = 5,
    }

    /// <summary>A bone that swings.</summary>
    [Serializable]
    public class TargetParam
    {
        public string TargetName;

        /// <summary>0 keeps its own direction, 1 hangs straight down.</summary>
        public float Kinematic = 1;
        public float Gravity = 1;
        public float Length = 1;
        public Axes ForwardAxis = Axes.XNegative;
        public float Damping = 0.1f;
        public float Acceleration = 10;

        /// <summary>Degrees; 0 for no limit.</summary>
        public float AngularLimit;
    }

    /// <summary>A bone of a skirt that makes way for a leg.</summary>
    [Serializable]
    public class SkirtTraceParam
    {
        public string Name;
        public float SkirtRatio;
        public float RotWaitAng;
        public string TargetName;
        public EikyoSkirt[] EikyoSkirts = [];

        /// <summary>Another bone of the skirt that pulls this one along.</summary>
        [Serializable]
        public struct EikyoSkirt
        {
            public string Name;
            public float Ratio;
        }
    }
}
