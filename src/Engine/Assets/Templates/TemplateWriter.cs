using System.Text;

namespace Fivelane.Engine;

/// <summary>Writes a tree of objects as the text that <see cref="TemplateReader"/> reads. Values equal to a fresh component's are left out.</summary>
sealed class TemplateWriter(SceneObject root, Func<string, Type, EngineObject?> load)
{
    readonly StringBuilder text = new();
    readonly TemplateScope scope = new(root, load, []);

    /// <summary>The meshes that the text refers to by number.</summary>
    public IReadOnlyList<Mesh> Meshes => scope.Meshes;

    public string Write()
    {
        Write(root, "");
        return text.ToString();
    }

    void Write(SceneObject node, string indent)
    {
        text.Append(indent).Append("Object ").Append(ValueText.Write(node.Name, mayBeWord: false));
        var t = node.Transform;
        if (t.LocalPosition != Vector3.Zero) text.Append(" at ").Append(PlainValues.Write(t.LocalPosition));
        if (t.LocalRotation != Quaternion.Identity) text.Append(Turn(t.LocalRotation));
        if (t.LocalScale != Vector3.One) text.Append(" scale ").Append(PlainValues.Write(t.LocalScale));
        if (!node.ActiveSelf) text.Append(" off");
        if (node.Tag != "") text.Append(" tag ").Append(ValueText.Write(node.Tag, mayBeWord: false));
        text.Append('\n');

        indent += "  ";
        foreach (var component in node.Components)
            if (component is not Transform) Write(component, indent);
        foreach (var child in t.Children) Write(child.Object, indent);
    }

    void Write(Component component, string indent)
    {
        var type = component.GetType();
        text.Append(indent).Append(type.Name);
        if (!component.Enabled) text.Append(" Enabled=false");
        var fresh = Activator.CreateInstance(type)!;
        foreach (var member in Members.Of(type).Kept)
            try
            {
                string value = FieldValues.Write(member.Get(component), scope);
                if (value != FieldValues.Write(member.Get(fresh), scope)) text.Append(' ').Append(member.Name).Append('=').Append(value);
            }
            catch (FormatException e)
            {
                throw new FormatException($"{type.Name}.{member.Name} on \"{component.Name}\" in \"{root.Name}\": {e.Message}");
            }
        text.Append('\n');
    }

    // Angles where they give the very same turn: code reads the sign of its parts.
    static string Turn(Quaternion turn)
    {
        var angles = Angles.FromRotation(turn);
        var round = new Vector3(MathF.Round(angles.X, 2), MathF.Round(angles.Y, 2), MathF.Round(angles.Z, 2));
        for (int axis = -1; axis < 3; axis++)
        {
            var tried = round;
            if (axis >= 0) tried[axis] -= 360;
            var back = Angles.ToRotation(tried);
            if ((new Vector4(back.X, back.Y, back.Z, back.W) - new Vector4(turn.X, turn.Y, turn.Z, turn.W)).Length() < 1e-6f)
                return " turn " + PlainValues.Write(tried);
        }
        return " rotation " + PlainValues.Write(turn);
    }
}
