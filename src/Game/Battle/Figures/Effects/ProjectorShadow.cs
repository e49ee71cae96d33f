/*
 * Sets a small negative offset on the material of the object's Projector when the device's model
 * is in the list. It runs once, in Start, and does nothing without a projector, a material or a
 * match.
 */
namespace VIDA;

/// <summary>Lifts a figure's shadow a little on devices whose cards would let the ground cover it.</summary>
public class ProjectorShadow : Component
{
    private const float Lift = -0.001f;

    private static readonly string[] Devices =
    [
        "FJL21", "FJL22", "HW-01E", "HW-03E", "016SH", "106SH", "107SH", "200SH", "205SH", "206SH", "302SH", "303SH", "304SH", "201K", "202F",
        "L-01F", "SC-01D", "SC-03D", "SC-05D", "SC-06D", "SHL21", "SHL22", "SHL23", "SHL24", "SHL25", "N-04D", "N-05D", "N-07D", "N-08D",
        "F-02E", "F-03E", "F-04E", "F-06E", "F-05D", "F-11D", "SH-01E", "SH-04E", "SH-06E", "SH-07E", "SH-07D", "SH-09D", "SH-10D", "SH-02F",
        "SH-05F", "WX05SH", "P-02E", "P-03E", "ISW11F", "ISW13F", "IS12S", "IS15SH", "IS17SH", "SO-02E", "SO-03E", "SO-04E", "SO-03D",
        "SO-04D", "SO-05D", "SO-01F", "SOL21", "SOL22", "SOL23", "LGL21", "LGL22", "LGL23", "KYY04", "KYY21", "KYY22", "KYY23", "KYY24",
    ];

    protected override void Start()
    {
        // An entry matches anywhere in the model's name, with exact case, so other words around
        // the code do not matter.
        if (this.Get<Projector>()?.Material.OrNull() is not { } material || !Array.Exists(Devices, DeviceFacts.Model.Contains)) return;
        material.SetFloat("_offsetFactor", Lift);
        material.SetFloat("_offsetUnits", Lift);
    }
}
