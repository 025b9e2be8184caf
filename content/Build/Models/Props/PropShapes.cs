/*
 * Finds the generator for a look by its shape name; an unknown name throws and lists the valid
 * ones.
 */
namespace Fivelane.Content;

/// <summary>The generators by the names that looks call them.</summary>
static class PropShapes
{
    /// <summary>
    /// One instance serves all looks that name it, so a shape must keep nothing from one drawing to
    /// the next.
    /// </summary>
    static readonly Dictionary<string, PropShape> all = new()
    {
        ["box"] = new BoxShape(), ["spikes"] = new SpikeShape(), ["gate"] = new GateShape(), ["swing"] = new SwingShape(),
        ["disc"] = new DiscShape(), ["figure"] = new FigureShape(), ["beast"] = new BeastShape(), ["tree"] = new TreeShape(),
        ["sign"] = new SignShape(), ["device"] = new DeviceShape(), ["platform"] = new PlatformShape(),
    };

    public static PropShape Of(Look look) => all.TryGetValue(look.Shape, out var shape) ? shape
        : throw new FormatException($"\"{look.Name}\" is drawn as \"{look.Shape}\"; there are {string.Join(", ", all.Keys)}");
}
