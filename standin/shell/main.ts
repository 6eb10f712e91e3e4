const app = document.createElement('iframe')
app.src = '/'
app.width = '1334'
app.height = '750'
document.body.append(app)
