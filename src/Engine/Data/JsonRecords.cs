using System.Collections;
using System.Globalization;

namespace Fivelane.Engine;

/// <summary>
/// Reads and writes records as JSON: public fields by their names, lists, maps with text keys, and records within records.
/// What is missing, null or of another kind leaves the field as the record's constructor set it.
/// </summary>
public static class JsonRecords
{
    /// <exception cref="FormatException">The text is no JSON.</exception>
    public static T Read<T>(string text) where T : new() => (T)Read(Json.Parse(text), typeof(T), new T())!;

    public static string Write(object record) => From(record).ToString();

    internal static object? Read(Json json, Type type, object? initial)
    {
        if (!json.HasValue) return initial;
        if (type == typeof(string)) return json.Kind is JsonKind.Text or JsonKind.Number ? json.Text : initial;
        if (type == typeof(bool)) return json.Kind == JsonKind.Flag ? json.Text == "true" : initial;
        if (type.IsEnum) return json.Whole is { } number ? Enum.ToObject(type, number) : initial;
        if (type.IsPrimitive) return ReadNumber(json.Text, type) ?? initial;

        if (type.IsAssignableTo(typeof(IDictionary)))
        {
            if (json.Kind != JsonKind.Object) return initial;
            var map = (IDictionary)Activator.CreateInstance(type)!;
            foreach (var (name, value) in json.Members) map[name] = Read(value, type.GenericTypeArguments[1], null);
            return map;
        }
        if (type.IsAssignableTo(typeof(IList)))
        {
            if (json.Kind != JsonKind.List) return initial;
            var item = type.GetElementType() ?? type.GenericTypeArguments[0];
            var items = Array.CreateInstance(item, json.Count);
            for (int i = 0; i < items.Length; i++) items.SetValue(Read(json[i], item, item.IsValueType ? Activator.CreateInstance(item) : null), i);
            return type.IsArray ? items : Activator.CreateInstance(type, items);
        }

        if (json.Kind != JsonKind.Object) return initial;
        object record = initial ?? Activator.CreateInstance(type)!;
        foreach (var (name, value) in json.Members)
            if (Members.Of(type).Find(name) is { IsField: true } field) field.Set(record, Read(value, field.Type, field.Get(record)));
        return record;
    }

    static object? ReadNumber(string text, Type type)
    {
        try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }

    static Json From(object? value)
    {
        switch (value)
        {
            case null: return (string?)null;
            case string text: return text;
            case bool flag: return flag;
            case float real: return real;
            case double real: return real;
            case Enum or IConvertible: return Convert.ToInt64(value, CultureInfo.InvariantCulture);
            case IDictionary map:
                var pairs = Json.NewObject();
                foreach (DictionaryEntry pair in map) pairs.Add(Convert.ToString(pair.Key, CultureInfo.InvariantCulture)!, From(pair.Value));
                return pairs;
            case IList list: return Json.NewList(list.Cast<object?>().Select(From));
        }
        var record = Json.NewObject();
        foreach (var member in Members.Of(value.GetType()).Kept)
            if (member.IsField) record.Add(member.Name, From(member.Get(value)));
        return record;
    }
}
